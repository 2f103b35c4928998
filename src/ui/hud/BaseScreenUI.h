// The main screen: what the player sees all the time. It has no steps of its own; entering a map, packets, the player's
// control and its own buttons drive it.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/framework/UICon.h"

class Animation;
class AutoManager;
class BSUI_DugeonInfo;
class BSUI_TimeOut;
class BSUI_TrainingInfo;
class BadgeManager_New;
class BaseScreenCon_Awake;
class BaseScreenKeyGuide;
class BuffInfoManager;
class Castle_FindPath;
class Clickable;
class CoolTimeCon;
class CoolTimeImage;
class Image;
class Interact_Button_ManageMent;
class LevelUpUIEffect;
class MiniChattingUIContainer;
class MiniMap;
class NPC;
class Npc_Reserch;
class ParticleSystem;
class PartyTabUIContainer;
class QuestTapCon;
class Quest_TimeLimit;
class QuickSlotUIContainer;
class QuickSlotUIContainer_Skill;
class RectTransform;
class SimpleSlider_Cool;
class SimpleStatInfo;
class Sinmul_HitAnimation;
class Slider;
class SliderMoveEff_Stat;
class SystemInfoManager;
class Text;
class Toggle;
class UICon_Minimap;
class WaitAndFadeInOut_CanvasGroup;
struct stMunpaSymbolInfo;
enum class Siege_State : int32_t;
enum class StatType2914K : int32_t;
enum class enum_CoinType : int32_t;
enum class enum_CostType : int32_t;

// An entry of the menu that doesn't work on the world server.
struct WorldDisableObjInfo {
    enum_UICon uicon{};
    Ref<Button> button;
    Ref<Image> image;
};

class BaseScreenUI : public UICon {
public:
    // --- Its life (BaseScreenUI.cpp)
    void UIInit_FirstTimeOnly();    // after the first map that a character enters
    void Init(const Vector2& tile); // on every map: the own character stands there
    void InitAutoBattleRangeUI();
    void VillageCheck_BuffAuto();
    void SetTutorial();
    bool IOS_Review_Check();
    void UpdateBaseScreenUI();                         // shortcuts and stats
    void OnSkillRemove(int skillIndex, int awakening); // 1 keeps its places on the bar
    void ShowMapName(const std::string& name);         // fades in and out, unless it is shown already

    // --- Money, and the bars that full windows borrow (BaseScreenUI_Goods.cpp)
    void SetCoin();
    void SetShowCoin(enum_CostType right, enum_CostType left);
    enum_CostType CurrentRightCoinType() const { return _curRightCashType; }
    void CoinInitialize();
    void ShowGoldIcon(); // opens or closes the list of all balances
    void ShowobjETCGoldCon(bool bOpen);
    void MoneyChanged(int64_t gain); // the player's coins
    void MoneyAdd(int64_t value);    // gains of neighbouring frames are shown as one
    void ReleaseCoin();
    void SuhoCoinActive();
    void TakeGoodsCon(const Ref<SceneObject>& parent, float scale);
    void GiveBackGoodsCon();
    void SetPotionEffectLayer(const Ref<SceneObject>& ParentTr); // none: its own place

    // --- Potions and the weight of the bag (BaseScreenUI_Potions.cpp)
    void SetMainPotion();
    void SetMainPotionCnt();
    void InitPotion();
    void SetMainPotionState(uint64_t unique); // that one can be registered now; 0 ends it
    void ClickHpPotion();
    void ClickMpPotion();
    void SetPotionAuto();
    void UseHpPotion(int index); // such a potion was drunk
    void UseMpPotion(int index);
    void InvenWeight_DisPlay();

    // --- Using and wearing what the player owns (BaseScreenUI_Items.cpp)
    void EquipAndUse(uint64_t unique);
    void UseItem(int id, uint64_t unique);
    void EquipItem(int id, uint64_t unique);
    void DequipItem(int id, uint64_t unique, bool bEquip);
    bool IsEquiped(uint64_t unique, bool bAllPreset);
    uint64_t IsAlreadyEquipedLoc(int id); // what is worn at its place; 0 nothing
    void ClickConfirm(bool bConfirm, uint64_t unique, int count);
    void ClickConfirmGacha(bool bConfirm, uint64_t unique, int count);
    void ClickConfirm_SelectBox(bool bConfirm, uint64_t unique, int count);
    void ConfirmAutoGemSynthesis(std::function<void()> action);

    // --- The switches for hunting, quests, attacks, gathering, loot and player killing. The player's control keeps its
    // own state in step with them. (BaseScreenUI_ActionButtons.cpp)
    void ClickAuto(bool on);
    void AutoChanged(); // the player has pressed its toggle
    void ClickAutoQuest();
    void StopAutoQuest();
    void AutoQuestStart();
    void StartAutoQuestGuage_BaseScreenUI(std::function<void()> action);
    void ClickAttackButton();
    bool AttackButtonStatus();
    void ReleaseButton(bool bOn); // attack
    void AttackBtnActive(bool bOn);
    void AllAttackBtnOff();
    void ClickLifeActionButton();
    void TogglePosChange(bool bLifeAction);           // brings the life-action button in, or takes it away
    void ReleaseLifeActionButton(int type, bool bOn); // ItemDetailType of the tool
    std::string FindTypeItemIcon(int type, bool bOn);
    bool LifeActionButtonStatus();
    void FirstLifeActionCheck();
    void ClickItemPickUp();
    void ReleasePickUpButton(bool bOn);
    bool PickUpButtonStatus();
    void ReleaseAllToggle();
    void ClickPK();
    bool CheckPkCool(); // none runs
    void ClickPKProcess(bool on);
    void PkCool(uint32_t ms, uint32_t originMs);
    void PkCool_Test() { PkCool(ui32TimeTick, ui32OriginTimeTick); }
    bool IsPKCool();
    void ClickCameraSmooth();
    Vector3 ClickedPos(bool bWorldPos, bool bUICamera); // of the last touch
    void ClickEffect_On();

    // --- The menu, and the way to all windows (BaseScreenUI_Menu.cpp)
    void Click_MainMenu();
    void MenuActive(bool bOn);
    void UIOpen(int uicon); // asks the server for most of them
    void UIOpen(enum_UICon uicon) { UIOpen(static_cast<int>(uicon)); }
    void ReceiveUIOpen(int uicon);
    void UIOpen_CallBack(enum_UICon uicon);
    void SetSkillText();

    // --- Level, experience, offline play (BaseScreenUI_Level.cpp)
    void SetExp(bool bEffect);
    void SetExp(StatType2914K statType, bool bEffect, bool bFailed);
    void SetExpObj(bool bMulty); // many gauges, or the one of the level
    void SetExpObj();
    void LevelUp();
    void SetLevel(int level);
    void OffLineModeOnOff(const Ref<Clickable>& target);
    bool NeedOfflIneButtonOnOff(const Ref<Clickable>& target);
    void SetOfflinemodeBtn(bool on);
    void ClickOfflinemode();
    void GetOfflinemodeRemainSecResult(uint32_t seconds);
    void Offline_ConfirmRecive(bool confirm);
    void OfflineError_ConfirmRecive();
    void OfflineTimeProcess();

    // --- The character's panel, the eight stones, switches for developers (BaseScreenUI_Character.cpp)
    void SetUI_Char();
    void SetUI_PCMoveType();
    void InitEightstoneSet();
    void ChangeEightStone();
    void Click_GroupJob();
    void Click_Grade();
    void Click_Job();
    void Click_Sex();
    void CharChange();
    void Click_MoveType();
    void Move_TypeReSet();
    void SetTestButtonCon(bool bInit);
    void ClickTestButtonCon() { SetTestButtonCon(false); }
    void ClickFrameTest();

    // --- Small controls (BaseScreenUI_Controls.cpp)
    void ClickMinmapOpen();
    void ActiveControlMiniMap(bool bOpen); // true on entering a map
    void ActivePowerOn(int64_t before, int64_t now);
    void MyeonghoActive(); // the level
    void GyeongmaekActive();
    void RequestActive();
    void SuhoActive();
    void SetRestoreBtn();
    void InitRestoreBtn(); // from what can be restored
    void CashStroeClick();
    void SetAutoBattleRange(uint32_t range);
    void AutoBattleRangeClick();
    void SaveModeClick();
    void ConditionUIOff();
    void OnAwakeSuccess(int job); // of its panel of awakenings, if that is shown; 0: none is in use
    void SetCurSelectJobEff();
    void ClickHorseButton();
    void ClickSoulFireButton();
    void SoulFireOnOff(bool on);
    void UpdateSoulFire();
    void SetSpecialCoin(int itemIndex);
    void SetSpecialCoin(enum_CoinType type);
    Ref<SceneObject> GetParentCanvas(const Ref<SceneObject>& object); // above it, not on it; may be none
    void ChangeLayer(const Ref<SceneObject>& object, int layer);
    void ChangeSortingLayer(const Ref<SceneObject>& object, const std::string& layer);
    void InvisibleMode(bool bInvisible);
    void SetAutoDecompActivation(bool on); // the sign that loot is dismantled
    void ClickOpenContent();
    void SimpleStatUpdate();

    // --- The monsters that automatic hunting prefers, kept on the device (BaseScreenUI_TargetHunt.cpp)
    bool IsTargetHuntVaild(int npcIndex);
    void TargetHunt_PlayerPrefs_Load(List<int>& list);
    void TargetHunt_PlayerPrefs_Save(const List<int>& list);
    void TargetHunt_PlayerPrefs_UpdateIndex(List<int>& list, int npcIndex, bool bAdd);

    // --- Sieges (BaseScreenUI_Siege.cpp)
    void SiegeIcon_Setting(uint32_t seconds, bool bTimer);
    void SiegeMap_Msg(int state, const std::string& munpaName, uint32_t detail);
    void Receive_SiegeTab_ProgressInfo(int seconds, uint32_t gates, uint32_t sinmuls, const List<std::string>& holders);
    void Castle_OccupyState(uint32_t seconds, const std::string& munpaName, const stMunpaSymbolInfo& symbol,
                            uint32_t maxSeconds);
    void Castle_SinmulBuffPosSet(int charUnique, uint32_t tile, uint32_t mapIndex);
    void CastleSinmulBuff_FindPath(int charUnique, uint32_t tile, uint32_t mapIndex);
    void SiegeSignboard_Display(const Ref<NPC>& signboard);
    void SiegeSignboard_Active(bool bActive);
    void SiegeIcon_FieldCheck();
    void QuestCon_StateChange();
    void CastleState_Tab();
    void SiegeIcon_Reset();
    void SiegeTime_Reset();
    void SiegeTimeOff();
    void SiegeTime_Set();
    void SiegeTabStart_TimeProcess();
    void OccupyTime_Start();
    void OccupyTime_End();
    void OccupyCon_Active(bool on);
    void Init_Free_For_All();
    void Free_For_All_RemainTime();
    void Set_Free_For_All_RemainTime(uint32_t seconds);
    void Free_For_All_RemainTime_InvokeRepeating();
    void Free_For_All_TimeOut();
    void Free_For_All_ActiveControl(bool on);
    void OnClickFree_For_All_Expain();
    void Set_ExpainActive();
    void DelayMsg();
    void OnClickCastle_Escape();
    void CurCastleWar_State(int tab);
    void TestCastleMsg();

    // --- Castle schedules and entrances that are open for a time (BaseScreenUI_Entrances.cpp)
    void SetCastleQuickTime();
    void CastleQuickTimeProcess();
    void CastleQuickTimeOff();
    void SetCastleWarpActive(int castle, bool on);
    void CastleDday(bool on);
    void CastleDdayProcess();
    void CastleDdayTimeOff();
    void WorldCastleDday(bool on);
    void WorldCastleDdayProcess();
    void WorldCastleDdayTimeOff();
    void Set_BossRaidEnteranceTime();
    void BossRaidEnteranceTimeProcess();
    void BossRaidEnteranceTimeOff();
    void SetUnionEnteranceTime(int type, uint32_t start, uint32_t end);
    void OnWorldBossUI(int npcIndex, float maxHp, float curHp);
    void OffWorldBossUI();
    void OnWorldServerUIBlock(bool isWorldServer);
    void WorldBlockSetting();
    void ClickCastleOpen();
    void CastleOpen(int uicon);
    void ClickBossRaid();
    void ClickUnionDungeon();
    void ClickWorldCastleDday();

    // --- Panels
    Ref<MiniMap> MiniMap_;
    Ref<UICon_Minimap> _UICon_Minimap;
    Ref<BSUI_TimeOut> BSUI_TimeOut_;
    Ref<BSUI_DugeonInfo> BSUI_DugeonInfo_;
    Ref<BSUI_TrainingInfo> bSUI_TrainingInfo;
    Ref<Quest_TimeLimit> Queste_TimeLimit; // of quests, and of maps that end
    Ref<QuestTapCon> questTapCon;
    Ref<PartyTabUIContainer> PartyTabUIContainer_;
    Ref<MiniChattingUIContainer> MiniChattingUIContainer_;
    Ref<SimpleStatInfo> simpleStatInfo;
    Ref<QuickSlotUIContainer> QuickSlotUIContainer_;
    Ref<QuickSlotUIContainer_Skill> QuickSlotUIContainer_Skill_;
    Ref<AutoManager> AutoManager_;
    Ref<BuffInfoManager> BuffInfoManager_;
    Ref<SystemInfoManager> SystemInfoManager_;
    Ref<BadgeManager_New> BadgeManager;
    Ref<Npc_Reserch> Npc_Reserch_;
    Ref<BaseScreenCon_Awake> _baseScreenCon_Awake;
    Ref<Castle_FindPath> castle_FindPath;
    Ref<Interact_Button_ManageMent> Interact_Button_ManageMent_;
    Ref<LevelUpUIEffect> _LevelUpUIEffect;
    Ref<WaitAndFadeInOut_CanvasGroup> _Text_MapName;
    Ref<BaseScreenKeyGuide> KeyGuide;               // of the desktop client; may be missing
    Ref<Image> Image_Blind;                         // covers the field of who is blinded
    Dictionary<Ref<SceneObject>, int> dic_UiObjs;   // what is locked, until which main quest
    List<WorldDisableObjInfo> WorldDisableObjInfos; // what doesn't work on the world server

    // --- Money: a slot for money at the left, one for cash at the right with a list of all balances below
    Ref<Image> Image_LeftCoin, Image_RightCoin, Image_SpecialCoin;
    Ref<Text> Text_LeftCoin, Text_RightCoin, Text_SpecialCoin, Text_MoneyPlus_Anim;
    Ref<SceneObject> _SpecialCoinCon, objETCGoldCon, Tr_Button_EtcGold_Icon_Down;
    Ref<Animation> Anim_MoneyUp;
    List<Ref<Image>> Image_EventCost;
    List<Ref<Text>> Text_EventCostNames, Text_EventCost;
    Ref<SceneObject> SuhoCoinIcon;
    Ref<Text> Text_Coin, Text_Silver, Text_Gold, Text_Mileage, Text_Merits, Text_Heughyeolgong, Text_BangPaCoin,
        Text_JungbulCoin, Text_AwakeCoin, Text_SuhoEXP, Text_Hwanghyeolgong;
    enum_CostType _curLeftMoneyType{3}, _curRightCashType{}; // all diamonds, and coins
    int _lastMoneyFrame = 0;
    int64_t _lastMoneyValue = 0;
    // What windows borrow, and where it stands otherwise.
    Ref<SceneObject> GoodsConParent, UI_SaveMode_GoldCon, TopUI_Left_SaveModeParent, UI_SaveMode_TopUI_LeftCon,
        BotUI_Left_SaveModeParent, UI_SaveMode_BotUI_LeftCon;
    Ref<Button> CharInfoBtn;

    // --- Potions and weight
    Ref<SceneObject> objHPAutoEff, objHPUseEff, objMPAutoEff, objMPUseEff; // drunk automatically; just drunk
    Ref<SceneObject> Image_HPPotionEff, Image_MPPotionEff, Image_NotHpPotion, Image_NotMpPotion, Image_Select_Hp,
        Image_Select_Mp;
    Ref<Image> Image_HpPotion, Image_MpPotion, Image_InvenWeight;
    Ref<Text> Text_HpPotion, Text_MpPotion, Text_InvenWeight;
    Ref<CoolTimeCon> Image_HpCool, Image_MpCool;
    int iTempPotionID = 0, hpCnt = 0, mpCnt = 0;

    // --- Boxes that are opened several at once, and equipment that takes the place of other
    int remainGachaCnt = 0, useItemCnt = 0;
    uint64_t GachaUnique = 0;
    bool isChangeEquipment = false;

    // --- Action buttons
    Ref<Toggle> Toggle_Auto, Toggle_Attack, Toggle_LifeAction, Button_Type2_PickUp;
    Ref<Text> Text_AutoBattle, Text_InvisibleMode, Text_AutoQuest;
    Ref<Image> Image_Icon_Auto, Image_AutoBattleRangeButton_Setting, QuestIconImg, Image_Attack, Image_LifeAction,
        Image_PickUpToggle, Image_PK;
    Ref<SceneObject> Image_Bg_Auto, objAutoOnEff, Image_Bg_AutoQuest, QuestAutoEff, Image_PKBg, objPKOnEff;
    Ref<Slider> QuestAutoGuage;
    List<Ref<SceneObject>> _AttackBtnEff; // by job
    Ref<Button> Button_LifeAction, Button_Pk;
    Ref<SimpleSlider_Cool> simpleSlider_PKCool;
    Ref<CoolTimeCon> Text_PKCoolTime;
    Ref<SceneObject> ClickEffect;
    Ref<ParticleSystem> ClickEffect_Particle;
    Vector2 vec_InSide{-208, 180}, vec_OutSide{508, 180}; // where the life-action button stands
    float PKrefreshTime = 0;                              // game time
    uint32_t ui32TimeTick = 0, ui32OriginTimeTick = 0;    // for trying the cool-down

    // --- Menu
    Ref<SceneObject> MenuCon, _MenuList_ParentCon, Button_Munpa, Button_Help, Button_Chat, Obj_GuideQuestButton,
        _Button_LevelContent, GyeongmaekObject, RequestObject, SuhoIcon, Button_Restore, Obj_AutoDecomp;
    List<Ref<SceneObject>> _OffMenuBtn; // not for testers
    Ref<Text> Menu_Skill;
    List<enum_UICon> _List_enum;  // stay open when the menu closes the rest
    List<int> _Queue_OpenContent; // windows that a new level has unlocked

    // --- Level and experience
    Ref<Text> Text_Lv;
    List<Ref<SliderMoveEff_Stat>> sliderMoveEff_Stats;
    Ref<SceneObject> LevelStat, MultyStat, _Eff_LevelUp, Button_Offlinemode;
    int OfflineTimer = 5;

    // --- The character, and switches for developers
    Ref<Image> Image_Charface, Image_MoveType, Image_EightStone, Image_TestBtnCon;
    Ref<Text> Text_GroupJob, Text_Grade, Text_Job, Text_Sex, Text_DestPos;
    Ref<SceneObject> TestButtonCon;
    bool bActive = false;

    // --- Small controls
    Ref<SceneObject> Button_MiniMap, Image_MiniMap, Go_Level;
    Ref<Animation> Anim_MiniMap, Anim_Power;
    Ref<RectTransform> rect_MiniMap, rect_MiniMapCon, rect_BuffInfo;
    Ref<SceneObject> Obj_CurrentPower, _SoulFire_UIEff;
    Ref<Text> Text_CurrentPower, Text_UpDownValue, _SoulFireText;
    Ref<Image> _SoulFireButtonImage;
    Ref<CoolTimeImage> _HorseButtonCool;
    bool bMySelectOpen = true, bMiniMapActive = true; // the player wants the minimap; it is open
    float Time_NumberAnim = 0.5f, Time_NumberAnimDelay = 0.7f;
    Vector3 currentPowerEffPos{0, -50, 0};

    // --- Sieges
    Ref<SceneObject> Btn_Siege, Castle_GateTab, Castle_SinmulTab, OccupyCon, SiegeTarget, Go_Free_For_All_RemainCon;
    Ref<Image> Img_Siege, Image_SouthCastleGate, Image_EastCastleGate, Image_NorthCastleGate, Image_MunpaMark,
        image_SiegeTarget;
    Ref<Text> Text_Siege, Text_SiegeTab, Text_SiegeTab_RemainTime, Text_CastleGateName, Text_CastleGateTab,
        Text_CastleSinmulTab, Text_CastleOccupy, Text_SiegeTimer, Text_SiegeTarget, Text_FreeForAll_RemainTime;
    Ref<Slider> Slider_SouthCastleGateHp, Slider_EastCastleGateHp, Slider_NorthCastleGateHp, Slider_CastleOccupy;
    List<Ref<Slider>> Slider_SinmulHp; // of the four sacred objects, as the next three
    List<Ref<Sinmul_HitAnimation>> HitAnimation;
    List<Ref<Text>> Text_SinmulBuff_Char;
    List<Ref<Image>> Image_SinmulBuff_Char;
    Ref<RectTransform> rect_SiegeOccupyTextCon, rect_SiegeOccupyCon;
    List<Ref<SceneObject>> questTanCon_Child_Castle = List<Ref<SceneObject>>::Sized(2);
    Siege_State Base_SiegeState{}, Temp_SiegeState{};
    uint32_t fSiege_RemainT = 0, fBasic_RemainT = 0, SiegeStart_LimitTime = 0, basicRemainT = 0, ui32_Timer_Local = 60;
    uint32_t ui32_Free_For_All_RemainTime = 0, ui32_Free_For_All_BasicTime = 0;
    bool bFree_For_All_ExpainActive = false;
    Int3 SinmulVector2Int;

    // --- Schedules and entrances
    Ref<SceneObject> Button_CastleOpen, _CastleWarpCon, _WorldCastleDday, Button_BossRaid, Button_Union,
        _Obj_WorldBangPaBoss_HP;
    Ref<Text> _TextCastleQuickTitle, _TextCastleQuickTime, _TextCastleDday_Title, _Text_WorldCastleDday,
        Text_BossRaidTime, Text_UnionText, Text_UnionTime, _Text_BossName, _Text_HP_Per;
    Ref<Image> _Image_WorldBoss_HP;
    Dictionary<int, bool> _Dic_CastleWarp; // by castle: its warp is offered
    uint32_t _uQuickCastleBaseTime = 0, _WorldCastleDdayT = 0, BossRaidRemainT = 0;
    std::string strCastleQuickTime;
    bool unionCoRunning = false;
    int unionType = 0;

protected:
    void Created() override;

private:
    void ShowAutoBattle(bool on);
    void StopAutoBattle();
    void ShowMiniMap(bool open);
    void ShowPotion(bool isMp);
    void ClickPotion(bool isMp);
    void UsePotion(bool isMp, int index);
    Routine DelayNumberAnimation(int64_t before, int64_t now);
    Routine CoUnionEnterance(int type, uint32_t start, uint32_t end);

    RunningRoutine numberAnimation, unionEntrance;
};
