// The one long-lived object of the client: what the server has told about the player and the world, the way to every
// manager, and the rules over that state. It is placed in the first scene and lives until the client ends.
//
//     Game().money                            the state, grouped by topic under game/state/
//     Game().UIManager_->UIOpen(...)          the managers
//     GameMain::GetTranslationFile("UI.OK")   texts, which need no object
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "game/state/AccountState.h"
#include "game/state/ClanState.h"
#include "game/state/DungeonState.h"
#include "game/state/EventState.h"
#include "game/state/GrowthState.h"
#include "game/state/ItemState.h"
#include "game/state/QuestState.h"
#include "game/state/RunState.h"
#include "game/state/SceneLinks.h"
#include "game/state/SocialState.h"

#include <span>

class Character;
class Clickable;
class DateTime;
class Dropdown;
class Image;
class Pet;
class TimeSpan;
class _TextData_ItemInfo_New;
struct AudioClip;
struct ItemInfo_New;
struct PC_Info_New;
struct SP_MyQuestInfo;
struct SP_STIFFNESS;
struct stMunpaSymbolInfo;
enum class CharacterType : int32_t;
enum class ItemDetailType : int32_t;
enum class MainItemIndex : int32_t;
enum class PCJob : int32_t;
enum class PCSex : int32_t;
enum class RewardType : int32_t;
enum class SKILL_EFFECT_POS : int32_t;
enum class SettingBit_Environment : int32_t;
enum class SettingBit_Environment_2 : int32_t;
enum class SoundPlayType : int32_t;
enum class enum_MapType : int32_t;
enum class enum_TryWarpBit : int32_t;
enum class enum_Weather : int32_t;

class GameMain : public Component,
                 public SceneLinks,
                 public RunState,
                 public AccountState,
                 public ItemState,
                 public GrowthState,
                 public QuestState,
                 public EventState,
                 public DungeonState,
                 public ClanState,
                 public SocialState {
public:
    static Ref<GameMain> Instance; // none before the first scene; see Game()

    GameMain();
    ~GameMain() override;

    // --- Values worked out at each reading, and values whose change tells others
    int TotalDia() const { return freeDia + rubies; } // what a diamond price can be paid with
    bool IsWorldServer() const { return worldTeam != 0; }
    int WorldTeam() const { return worldTeam; }
    void SetWorldTeam(int value);
    bool IsPause() const { return bPaused; }
    Vector3 GridCellSize() const; // of the loaded map
    int MAX_REINFORCEMENT() const;
    int MAX_UPGRADE_PROTECTE_LIMIT() const;
    // Of the own character; without one they read 0 or false and keep nothing.
    int Tendency() const;
    bool bPkMode() const;
    void SetPkMode(bool on);
    bool bLifeAction() const;
    void SetLifeAction(bool on);
    int MyOriginPcIndex() const;
    void SetMyOriginPcIndex(int value);

    // --- Gems and emblems
    std::shared_ptr<GemData> GetEquipGemData(int pageIdx, int slotIdx); // none for an empty place
    std::shared_ptr<GemData> GetGemData(int64_t unique);
    int GetEmblemCount(int index) const { return Dic_EmblemData.Get(index); }

    // --- Life of the object, memory, developer hooks (GameMain_Life.cpp)
    void OnScreenRotaion();
    void MemoryClear();
    void GMMemoryClear();
    void DeviceMemoryCheck();

    // --- Entering a map and leaving the game (GameMain_Zone.cpp)
    Routine MainProcess();
    Routine ConnectZone();
    Routine MapLoadEnd();
    Routine MapEnter();
    void MapStart();
    Routine ZonePlay();
    void GameMainLoop();
    void DungeonClear();
    void Logout();
    void GoCharSelect();
    void GoServerSelect();
    Routine FadeLogout();
    void DisConnect_ConfirmRecive(bool bConfirm);
    void QuitApplication();
    void FB_Google_Error();
    void AppRestart_ConfirmReceive(bool bConfirm);
    void SetAppleLogin(const std::string& authorizationCode);
    Routine AppleLogin(std::string authorizationCode);
    void LogOutCall();
    void PayResultCall(const std::string& strMessage);
    void PayResultCancel(const std::string& strMessage);

    // --- Texts (GameMain_Text.cpp). A missing term gives its key; bHasData tells it apart.
    static std::string GetTranslationFile(const std::string& strKey);
    static std::string GetTranslationFile(const std::string& strKey, bool& bHasData);
    static std::string GetTranslationFile(const std::string& strKey, const std::string& BeforeStr,
                                          const std::string& AfterStr);
    static std::string GetTranslationFile(const std::string& strKey, const List<std::string>& BeforeStr,
                                          const List<std::string>& AfterStr);
    static std::string GetTranslationFile(const std::string& strKey, bool& bHasData, const List<std::string>& BeforeStr,
                                          const List<std::string>& AfterStr);
    static std::string GetTranslationFile(const std::string& strKey, bool& bHasData, bool bUseZeroUnit,
                                          const TimeSpan& timeSpan);
    static std::string GetTranslationFile(const std::string& strKey, bool& bHasData, bool bUseZeroUnit,
                                          const TimeSpan& timeSpan, const TimeSpan& DifftimeSpan);
    static std::string GetDate_From_TransRichText(const std::string& StrTransKey, bool bUseZeroUnit,
                                                  const TimeSpan& timeSpan);
    static std::string GetDate_From_TransRichText2(const std::string& Str_TransRichText, bool bUseZeroUnit,
                                                   const TimeSpan& timeSpan, const TimeSpan& DifftimeSpan);
    static std::string GetAutoTranslate(const std::string& autoKey, const std::string& originStr);
    static bool IsEngineRichTextTag(std::string_view tag);
    static std::string RichTextChange(const std::string& strWords);

    // --- Names and prohibited words (GameMain_NameChecks.cpp)
    static bool CheckProhibitWords(const std::string& strWords, bool bMake); // true when refused
    static bool CheckCommercialHangul(const std::string& strWords);
    static std::string ProhibitWordsChange(const std::string& strWords);
    static std::string ReturnProhibitWords(const std::string& words);

    // --- Time (GameMain_Time.cpp). Countdowns use GetTImestampNowRealTime.
    static uint32_t GetTimestamp(const DateTime& dateTime);
    static uint32_t GetTimestampNow();
    uint32_t GetTimestampNow_ByServer();
    uint32_t GetTImestampNowRealTime();
    static DateTime GetDateTime(uint32_t TimeStamp);
    static DateTime GetDateTime_ByLocal(uint32_t TimeStamp);
    static uint32_t GetTime_ByLocal(uint32_t TimeStamp);
    std::string GetTime();

    // --- Settings words, defines, preferences (GameMain_Settings.cpp)
    static uint32_t GetOut_InBits(uint32_t targetVar, uint32_t initVar, int shift);
    static uint32_t SetSettingVar_InBits(uint32_t targetVar, uint32_t controlVar, int shift, int bit);
    void SetSetting(std::span<const uint32_t> uSetting);
    void SetTexture_Quality();
    bool Define_Check_Bool(const std::string& strKey);
    bool SynthesisDefine_Check(RewardType rewardType);
    static void SetPlayerPrefs(const std::string& strKey, int iKey);

    // --- The tiles of the loaded map (GameMain_Tiles.cpp)
    void SetTileMap();
    const Tile* GetCurrentBlock(int x, int y);
    std::string GetTileName(int TileX, int TileY);
    std::string GetCurrentTileType();
    bool PVPTileCheck(int x, int y);
    bool GetGridMapBlock(int x, int y); // true when the tile must not be entered
    bool IsTileAvailable(const Int3& intvec);
    bool IsTileBlock(const Int3& intvec); // true when it can be passed
    bool CheckTileAccessible(const Int3& Pos);
    int GetGridMapName(int x, int y); // the kind of life action, 0 for none
    bool CheckOnTraningTile(bool bCheck_Only_AttackAbleTile);
    List<Int3> GetAroundTile(int Range, const Int3& OriginTile, bool bCheckOnlyRange, bool bCheckTileCheck);
    List<Int3> ComputeAroundTile(int Range, const Int3& OriginTile, bool bCheckTileCheck);
    Vector3 CelltoWorld(const Int3& vecint);
    Vector3 GetCelltoWorld(const Int3& Pos);
    Vector3 ComputePosition(const Vector3& Pos);

    // --- The blocks and sections of the loaded map (GameMain_MapBlocks.cpp)
    static int GetMapNumber(int x, int y, int mapSize);
    static int ComputeQuadrant(const Int3& TilePos);
    static Int3 ComputeCurrentMapObjectPos(const Int3& CurrentPos);
    static int ComputeCurrentMapObjectIndex(const Int3& MapObjectPos);
    void NeighborMapControl(int x, int y, int mapid);
    void DownloadMapCheck(int plus);
    void LoopCheck();
    Routine loopCheck();
    void TestDelayCheck();

    // --- Warps and what a map allows (GameMain_Warp.cpp)
    int TryWarp(int WarpIndex, const List<enum_TryWarpBit>& except = {}); // a bit for each reason against it
    int TryWarp(const List<enum_TryWarpBit>& except = {});
    int TryWarp_ExceptionQuestWarpCheck(const List<enum_TryWarpBit>& except = {});
    void TryWarpErrorMsg(int i32TryWarpResult);
    void WarpResult();
    void MapZoneCheck(::enum_PVP enum_PVP);
    bool MapType_ActionLimit();
    bool WorldFuncNotAllowed(bool bWorld);
    bool CurMapType_Checker(enum_MapType _MapType, int _UICon, int _SubUICon);
    std::string GetGroupCastleName();
    int NPCSearchRange();

    // --- Rules of automatic moving, picking up and dismantling (GameMain_AutoRules.cpp)
    bool AutoMoveControl(int& Distance);
    bool AutoMoveDistanceControl(const Int3& vecCheck, CharacterType TargetType, int TargetSize);
    bool CheckAutoGetItem_RangeLimitValue(int& iDistance);
    bool ItemRange_GetCheck(const Ref<Clickable>& Clikable);
    bool ItemGetRankCheck(int rank, int baseType);
    bool ItemConsum_GetCheck(const _TextData_ItemInfo_New* info);
    bool ItemETC_GetCheck(const _TextData_ItemInfo_New* info);
    bool ItemFirst_GetCheck();
    bool CheckCanAutoDecompTarget(const std::shared_ptr<AutoDecompData>& cfg, const _TextData_ItemInfo_New* info,
                                  const std::shared_ptr<ItemLiveData_New>& liveData);
    void InvokeClickAttackButton();
    void ClickAttackButton();

    // --- Sound (GameMain_Sound.cpp)
    void SetVolume();
    void VolumeUpdate();
    float GetVolume(SettingBit_Environment type, bool bUIVolume);
    float GetVolume(SettingBit_Environment_2 type, bool bUIVolume);
    CharacterType GetCharacterTypeFromPosition(const Vector3& position);
    float GetVolumeByCharacterType(CharacterType characterType, bool bUIVolume);
    void UIOpenSoundControl(bool bOpen);
    Routine SoundVolumeControlCo(bool bOpen);
    void SoundEffect(const std::string& clipName, const Vector3& targetPos, bool bBGMStop, bool bUIVolume,
                     bool bDieSound, bool bHitSound, bool bAlarm);
    void SoundEffect(const std::string& clipName, const Vector3& targetPos, float SoundDelay, bool bUIVolume,
                     bool bDieSound, bool bHitSound);
    void SoundEffect(const std::string& clipName, float SoundDelay, bool bUIVolume);
    void SoundEffect(const std::string& clipName, bool bBGMStop, bool bUIVolume);
    Routine PlayWhenDue(bool bUIVolume, bool bDieSound, bool bHitSound);
    std::shared_ptr<AudioClip> Return_AudioClip(const std::string& clipName);
    void BGMProcess(const std::string& clipName, bool bQuick);
    void BGMSetting(const std::shared_ptr<AudioClip>& clip, bool bQuick);
    void StopBGM();
    Routine VolumeOut(std::shared_ptr<AudioClip> audoiClip);
    Routine PlayBGM(std::shared_ptr<AudioClip> audoiClip);
    void PlayVoice(const std::string& clip);
    void StropVoice();
    void PlayVoice_Alarm(const std::string& clip);
    void AudioProcess(const std::string& clipName, SoundPlayType _Type, float fDelay);
    void AudioDicUpdate(const std::string& AudioClip);
    void AudioSetting(const std::string& clip, SoundPlayType _Type);

    // --- Effects, weather, coins, projectiles (GameMain_Effects.cpp). An effect may be none; callers go on without it.
    Ref<EffectEndEvent> OutPoolEffect(const Ref<Character>& character, const std::string& effectName,
                                      const Vector3& pos, const Vector3& eulerAngles, const Vector3& customscale,
                                      bool IsAttach, SKILL_EFFECT_POS Pos);
    Ref<EffectEndEvent> OutPoolEffect_UI(const std::string& effectName, const Ref<SceneObject>& Parent,
                                         const Vector3& pos, const Vector3& eulerAngles, const Vector3& customscale,
                                         bool IsAttach);
    Ref<EffectEndEvent> OutPoolEffect_UI_ItemIcon_Set(int iType, const Ref<SceneObject>& Parent, const Vector3& pos,
                                                      const Vector3& eulerAngles, const Vector3& customscale,
                                                      bool IsAttach);
    Ref<EffectEndEvent> OutPoolEffect_UI_SinmulBuff(int iType, const Ref<SceneObject>& Parent, const Vector3& pos,
                                                    const Vector3& eulerAngles, const Vector3& customscale,
                                                    bool IsAttach);
    Ref<EffectEndEvent> OutPoolEffect_UI_ListItem(int iType, const Ref<SceneObject>& Parent, const Vector3& pos,
                                                  const Vector3& eulerAngles, const Vector3& customscale,
                                                  bool IsAttach);
    Ref<EffectEndEvent> OutPoolEffect4Pet(const Ref<Pet>& pet, const std::string& effectName, const Vector3& pos,
                                          const Vector3& eulerAngles, const Vector3& customscale);
    Ref<EffectEndEvent> OutPoolEffectModel(const Ref<SceneObject>& model, const std::string& effectName,
                                           const Vector3& pos, const Vector3& eulerAngles, const Vector3& customscale);
    bool EffectPoolLiveCheck();
    void PoolPetObject(const Ref<SceneObject>& go);
    void Set_WeatherEff(const std::string& effName, enum_Weather weatherType, const Ref<Character>& effPos);
    void MoneyProcess(int64_t money, uint32_t unique);
    Routine MoneyProcessEff(uint32_t unique, float TIme);
    void Shot(const Ref<Character>& who, const Ref<Character>& target, float Delay, float Time,
              const std::string& EffectName);
    Routine ShotEff(Ref<Character> who, Ref<Character> target, float Delay, float Time, std::string EffectName);

    // --- Which model a character shows; choices of job and faction (GameMain_Models.cpp)
    int FindPcIndex(PCSex pCSex, int i32OriginPcIndex, int i32TransformIndex, int i32AwakeTransIndex);
    int FindPcIndex(PCSex pCSex, int i32OriginPcIndex, int i32TransformIndex, bool bHideTransform,
                    int i32AwakeTransIndex, bool bHideAwakeTrans, bool bAwakeTransComplete);
    int FindPcIndex(const PC_Info_New& pCInfo);
    std::string GetControllerName(int pcID);
    void Giin_ChgCharactor_Select(int QuestIndex);
    void _3st_Low_ChgCharactor_Select(int QuestIndex);
    void SelectPartisan_Quest(int QuestIndex);

    // --- Quests (GameMain_Quests.cpp)
    void SetMyQuestInfo(const SP_MyQuestInfo& _Info);
    void QuestInit(uint8_t type, std::span<const uint32_t> mqidx = {});
    void SetTutorial();
    bool CheckAutoQuest(int mainQuestIndex, bool isShowErrorCode);

    // --- What follows a little later: completions, rewards, the offline message (GameMain_DelayedFlows.cpp)
    void InvokeAllMissionReward_ConfirmRecive();
    void AllMissionReward_ConfirmRecive();
    void InvokeNextMissionReward();
    void NextMissionReward();
    void MainQuestComplete(float Delay);
    void DeleyQuestComplete_New();
    void DeleySpecialQuestComplete_New(int QuestIndex);
    void _DeleySpecialQuestComplete_New(int QuestIndex, float waitTime);
    Routine Co_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime);
    void InvokeOpenOfflineSuccesMessage();
    void OpenOfflineSuccesMessage();

    // --- Changes of the inventory and the storage (GameMain_Inventory.cpp)
    void InvenItemUpdate_New(std::span<const ItemInfo_New> ItemLiveData);
    void InventoryOrganize();
    void ItemDelete_New(uint64_t itemUid);
    void ItemDelete_New(uint64_t itemUid, bool NeedUpdate);
    void ItemDelete_Update();
    void ItemDelete_Wherehouse(uint64_t itemUid, bool NeedUpdate);
    void ItemDelete_Wherehouse_Update();

    // --- Weight, slots and quantities (GameMain_InventoryLimits.cpp)
    int GetInvenTotalWeight();
    float GetInvenWeight(int AdjustWeight); // 1 is full
    bool InvenWeightCheck();
    bool CheckInvenCnt();
    bool CheckInvenWeight(int addWeight);
    int GetMaxNum_BaseOnMoney(int ProductId, int ExceptionCoin);
    int GetMaxNum_BaseOnLimit(int ProductId, bool needLimit);
    int GetMaxNum_BaseOnWeight(float itemWeight, int extraWeight, bool ConsiderMaxWeightPer);
    bool CheckItemUseInventoryCnt_New(int id, int _Count);

    // --- Equipment, presets, levels and classes (GameMain_EquipChecks.cpp)
    bool IsEquip(int itemIndex);
    bool CheckEquipItem(uint64_t unique);
    bool CheckEquipItemCurPreset(int index);
    bool CheckEquipItem(ItemEquipPos_New equipLoc, bool bConvert_SecondPosTo_Own);
    bool CheckEquipItem(ItemEquipPos_New equipLoc, bool bConvert_SecondPosTo_Own, uint64_t& unique);
    bool CheckEquipItem(uint64_t Uniqe, bool& bHasCurruntEquip);
    int GetEquipItemCount(int itemIndex, int reinforcement, bool checkUnlocked, bool checkEquip,
                          bool checkReinforcement);
    bool CheckQuickSetItem(uint64_t unique);
    bool CheckItemRegistLevel(int id);
    bool CheckItemUseLevel(int id);
    bool CheckItemJob_New(int id);
    void OpenCashShopFromContents(int cashID);

    // --- Finding and counting items (GameMain_ItemLookups.cpp)
    uint64_t GetItemUnique(int idx);
    int GetMainItemInvenCnt_AmountItem(int iIndex);
    int GetInvenItemCount(int index);
    int GetItemInvenCnt(int iIndex, bool bCheckLock);
    int GetItemInvenCnt(ItemDetailType itemDetailType);
    int GetInvenItemCountLock(int index);
    bool CheckInvenItem(int index);
    uint64_t CheckInvenItemUniuqe(int index);
    List<uint64_t> CheckAllInvenItemUniuqe(int index);
    std::shared_ptr<ItemLiveData_New> FindInvenItemIndex(int index);
    int64_t FindTotalInvenCount(int itemIndex, std::shared_ptr<ItemLiveData_New>& anyLiveData);
    int GetMainItemInvenCnt(MainItemIndex ID);
    bool GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(int i32FindItemIndex, uint64_t& ItemUniqe);
    bool Check_inventoty_Storage_UniqueOverLap(const std::string& From);

    // --- Sources of buffs and growth bonuses (GameMain_BuffSources.cpp)
    void AllBuffCheck();
    bool EightStoneBuffCheck();
    void SetStatSave(int index);
    void UpdateGyeongMaekAttain();
    void SetAddedSkillLv(bool bQuickSlot);
    bool RelicBuffCheck();
    void AddApplyItemBuff(int ItemID, uint32_t remainT);
    void CookRecipeFix(int index, bool open);
    float GetAdjustedAtkSpeed(int atkSpeed);

    // --- Cool-downs and classes (GameMain_CoolDowns.cpp)
    bool SkillCoolCheck(int sid); // true when ready
    bool SkillCoolCheck(int sid, float& RemainTime);
    bool ItemCoolCheck(int idx);
    bool ItemCoolCheck(int idx, float& RemainTime_Own, float& RemainTime_Share);
    void ItemCoolRegist(int idx);
    bool ItemAutoUse_VillageCheck(int idx);
    int GetToBeUsedAtkSkillRange();
    bool CheckJobBit(int checkBit);
    bool CheckJobBit_New(int checkBit);
    bool CheckJobBit_New(int checkBit, ::PCJob PCJob);
    std::string GetJobName_Bit(int checkBit);
    std::string GetJobString(int iJob);
    std::string GetJobIcon(::PCJob PCJob);
    std::string GetJobIcon_2914k(::PCJob PCJob);
    void SetJobDropdown(const Ref<Dropdown>& dropdown);

    // --- Other players, clan marks, awakening (GameMain_Social.cpp)
    void LevelUp(int Level, float Delay);
    void StiffnessProcess(const SP_STIFFNESS& packet);
    bool CheckPartyFieldUnique(uint32_t fieldUnique);
    uint32_t GetPartyCharUnique(uint32_t fieldUnique);
    bool CheckFriendName(const std::string& name);
    bool CheckMunpaName(const std::string& name);
    std::string GetUserInfo();
    void SetMunpaIcon(const stMunpaSymbolInfo& symbolInfo, const Ref<Image>& symbol, const Ref<Image>& background);
    Routine DownloadImage(stMunpaSymbolInfo symbolInfo, Ref<Image> symbol, Ref<Image> background);
    void Awakening();

protected:
    // --- Its own life (GameMain_Life.cpp)
    void Created() override;
    void Started() override;
    void Step() override;
    void PauseChanged(bool paused) override;
};

// The game state; throws when there is none, so that only the step under way ends.
GameMain& Game();
