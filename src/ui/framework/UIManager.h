// The manager of the newer windows: opens, stacks and closes them, locks the input while a request is pending, launches
// dialogs, and gives every window its sprites, colours, names and prices. It lives as long as the client.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "ui/framework/Delegates.h"

class Animator;
class BadgeManager_New;
class BaseScreenUI;
class Canvas;
class CanvasGroup;
class Chat_Hrf_Data;
class Chat_Hrf_Data_MapWarp;
class Chat_Hrf_Data_PCWarp;
class Chat_Hrf_Data_item;
class Data_Chat;
class HudManage;
class Image;
class ItemIcon_New;
class ItemLiveData_New;
class ListItem_EnchantMaterial;
class ModelSocket;
class NpcTalkUIContainer;
class RectTransform;
class SaveModeCon;
class Scrolling_Text;
class SimpleAlarmManager;
class SimpleNamingCon;
class Slider;
class StatFuntion;
class Text;
class UICon;
class UICon_Item_Detail;
class UILoadingControler;
class UISoundManager;
class UpgradeCon_Base;
class UpgradeCon_OptionTrade;
class _TextData_Gem;
class _TextData_ItemInfo_New;
class _TextData_NPCInfo_New;
class _TextData_QuestInfo_New;
class _TextData_TranscendenceItemInfo;
class Sprite;
struct StatFilterSettingInfo;
struct WindowOpening;
enum class Refresh;
struct stOfflinePickUpItem;

enum class AtlasType : int32_t;
enum class CastleMsg_EffType : int32_t;
enum class CastleMsg_ImgType : int32_t;
enum class CharacterType : int32_t;
enum class ConfirmType : int32_t;
enum class FakeType : int32_t;
enum class GachaType : int32_t;
enum class GoodsType_Shop : int32_t;
enum class JOB_TYPE : int32_t;
enum class MakeType : int32_t;
enum class PCCampGrade_2914K : int32_t;
enum class PCGrade_2914K : int32_t;
enum class PCJob : int32_t;
enum class PCPartisan_2914K : int32_t;
enum class PCSex : int32_t;
enum class PK_GRADE : int32_t;
enum class PartyUIState : int32_t;
enum class SettingArray : int32_t;
enum class SocialLoginType : int32_t;
enum class StatType2914K : int32_t;
enum class SummonType : int32_t;
enum class TalkPosType : int32_t;
enum class UILock : int32_t;
enum class UpgradeType : int32_t;
enum class UserCost : int32_t;
enum class enum_BtnType : int32_t;
enum class enum_CoinType : int32_t;
enum class enum_CostType : int32_t;
enum class enum_SinsungType : int32_t;
enum class enum_SortingLayer : int32_t;
enum class enum_StatRewardType : int32_t;
enum class enum_SystemChatType : int32_t;
enum class enum_TextColor : int32_t;
enum class enum_UICon_Item_DetailOpenType : int32_t;
enum class enum_UI_HIDE : int32_t;

// A reward that waits until the draw window is closed.
struct RewardDelayData {
    std::string _strMainTitle, _strSubTitle;
    List<int> _iIndexArr, _iQtxArr;
    List<bool> _bItemBoundType;
    int64_t _lExp = 0;
    bool _bCoinIcon = false;
    Dictionary<enum_CostType, uint32_t> _Dic_Cost;
    Delegate_ConfirmReceive_Reward _Dele;
};

// A chat line that waits to be measured.
struct str_AddChatData {
    int i32type, i32pcindex;
    std::string name, chat;
    uint32_t unique, hrefDatakey;
    int iSendOrRecv;
    bool _IsVillain;
};

class UIManager : public Component {
public:
    static Ref<UIManager> instance;

    // --- Opening windows. Each opener returns at once; the window opens some frames later.
    void UIOpen(enum_UICon uicon, Delegate_AfterUIOpen Dele_AfterUIOpen = nullptr);
    void UIOpen(enum_UICon uicon, int index);
    void UIOpen_Inven(enum_UICon uicon, Delegate_AfterUIOpen Dele_AfterUIOpen, bool bEscape);
    void UIOpen_AddEvent(enum_UICon uicon, Delegate_AfterUIOpen Dele_AfterUIOpen);
    void UIOpen_Store(uint64_t unique, int index);
    void UIOpen_Storage(int index);
    void UIOpen_Upgrade(uint64_t unique);
    void UIOpen_Recovery(uint64_t unique, int index);
    void UIOpen_AutoQuest_Notify();
    void UIOpen_CharSelect(uint32_t unique);
    void UIOpen_Chat_Wisper(int result, uint32_t unique, const std::string& name);
    void UIOpen_Chat_HrefLink(const std::shared_ptr<Chat_Hrf_Data>& chat_Hrf_Data);
    void UIOpen_DetailItem(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                           enum_UICon_Item_DetailOpenType type);
    void UIOpen_DetailItem(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                           enum_UICon_Item_DetailOpenType type, const Ref<UICon_Item_Detail>& uiCon);
    void UIOpen_DetailItem(int index, bool bBoundType, int Up, enum_UICon_Item_DetailOpenType type);
    void UIOpen_AlchemyDetailItem_Index(int index, bool boundType, enum_UICon_Item_DetailOpenType type);
    void UIOpen_AlchemyDetailItem_liveData(const std::shared_ptr<ItemLiveData_New>& liveData,
                                           enum_UICon_Item_DetailOpenType type);
    void UIOpen_EmblemDetailItem_liveData(const std::shared_ptr<ItemLiveData_New>& liveData,
                                          enum_UICon_Item_DetailOpenType type);
    void UIOpen_UICon_Confirm_Result(const List<int>& index, const List<bool>& boundType, const List<int>& Counts,
                                     std::string Title,
                                     const Dictionary<enum_CostType, uint32_t>& Dic_CostType_Value = {});
    void UIOpen_UICon_Confirm_Result(const List<std::shared_ptr<ItemLiveData_New>>& itemLiveData_New, std::string Title,
                                     const Dictionary<enum_CostType, uint32_t>& Dic_CostType_Value = {});
    // The generic opener and the load of one window, for callers that wait for them.
    Routine _UIOpen(enum_UICon uicon, uint64_t unique, int index, int type, bool bEscape);
    Routine UISet(enum_UICon key);

    // --- Closing and questions
    void UIClose(enum_UICon uicon);
    bool CloseUI(enum_UICon enum_uicon);
    bool CheckUIActive(enum_UICon enum_uicon);  // registered, and its own flag is on
    bool IsUIConActive(enum_UICon enum_UICon_); // registered and visible, with all parents
    void AllUIClose(bool ContainDeath);
    void UIExceptionsClose(const List<enum_UICon>& List_Enum);
    void HighUIClose();
    void SmallUIClose(int GroupIndex);
    void EscapeController();
    void UIReleace(enum_UICon e_UICon);
    void UIReleaceCancel(enum_UICon e_UICon);
    void UIOpen_Test();
    void TestOpen();
    void DefineChange();
    void QuitGame(); // the quit prompt was answered
    void UIEff_Off() {}
    static std::function<void()> CloseItemFunctions; // set by the item icons: closes their open menu
    // The registered window as its class; none when it isn't registered.
    template <typename Window>
    Ref<Window> Find(enum_UICon kind) {
        const Ref<UICon>* found = dic_UICon.Find(kind);
        return found ? found->template As<Window>() : nullptr;
    }

    // --- What the player may press. A pending request covers the whole screen; see Requests.h.
    bool CheckUILock(UILock uilock); // whether one with this reason is pending
    bool Block_UIClick(bool bShowMsg);
    void UIOpenExpain(const Ref<SceneObject>& gameObject);
    void BaseUIActiveController();
    Dictionary<enum_UICon, bool>& Emergency_Block_UI(uint32_t type, uint32_t flag);
    void Emergency_Block_UI_Test();
    void WorldBlockedAlarm();
    void StartReconnectProcess(Delegate_ConfirmReceive_ConnectType dele);

    // --- Battery-save mode, screen fit, camera actions
    void SetSaveMode(bool bOn);
    void SetAutoSaveMode();
    void CheckAutoSaveMode();
    void SetHitAlarm();
    void CheckSaveModeCancel_ByPK();
    void UIInvisibleInut(const Ref<SceneObject>& UI);
    void UIInvisibleRemove(const Ref<SceneObject>& UI);
    void StoreUIOpened(bool IsOpen);
    void SetLetterBox(bool) {}
    Routine UpdateFoldableRatioCo();
    void UpdateFoldableRatio();
    Routine CameraActCo(int iActionIndex, Ref<SceneObject> NpcTr, bool bNpcTalk, bool bClear, int iQuestIndex,
                        uint32_t uNpcUnique);
    Routine OldCameraActCo(bool bUIRemove);
    Routine CameraShakeCo(float duration, float strength);
    void StopCameraAction();

    // --- Chat intake
    void AddChatData(int type, int pcindex, const std::string& name, const std::string& chat, uint32_t unique,
                     uint32_t HrefDataKey, int sendOfRecv, bool IsVillain);
    void _AddChatData(int type, int pcindex, const std::string& name, const std::string& chat, uint32_t unique,
                      uint32_t HrefDataKey, int sendOrRecv, bool IsVillain);
    void AddChatData(int type, int pcindex, const std::string& name, const std::string& chat, float height,
                     float ChatTypeAddheight, uint32_t unique, uint32_t HrefDataKey, int sendOfRecv, bool IsVillain);
    void SetShowChatData(bool bChangeFilter);
    std::string GetBaseSystemChatName(enum_SystemChatType SystemChatType);
    std::string GetBaseSystemChatName(enum_SystemChatType SystemChatType, enum_TextColor textColor);

    // --- Selection frames, tabs, flags. A frame moves to its target; none takes it away.
    void Select_Tab(const Ref<SceneObject>& objTab);
    void Select_ListItemT(const Ref<SceneObject>& objTab, bool bLastSibling);
    void Select_ListItem(const Ref<SceneObject>& objTab);
    void Select_DogamItem(const Ref<SceneObject>& objTab, bool bLastSibling);
    void Complete_DogamItem(const Ref<SceneObject>& objTab, bool bLastSibling);
    void Select_ShowFuntion(const Ref<SceneObject>& objTab);
    void Select_ScrollingText(const Ref<Text>& tempText, int iLimitCnt);
    bool CheckParent_Select_ListItem(const Ref<SceneObject>& tran);
    bool CheckParent_Select_ListItem_T(const Ref<SceneObject>& tran);
    static void CheckAndCreateTab(List<Ref<SceneObject>>& list, int index);
    static void ActiveTab(List<Ref<SceneObject>>& list, int deactiveStartIdx);
    // The same for lists of components of one type.
    template <typename Part>
    static void CheckAndCreateTab(List<Ref<Part>>& list, int index) {
        while (list.Count() < index + 1) {
            Ref<SceneObject> copy = CloneTab(Ref<SceneObject>(&list[0]->Object()));
            list.Add(copy->template GetComponent<Part>());
        }
    }
    template <typename Part>
    static void ActiveTab(List<Ref<Part>>& list, int deactiveStartIdx) {
        for (int i = 0; i < list.Count(); ++i) list[i]->Object().SetActive(i < deactiveStartIdx);
    }
    static Ref<SceneObject> CloneTab(const Ref<SceneObject>& first);
    static void ScrollToSelectedTab(const Ref<RectTransform>& target, bool scrollToFirst);
    static void FixMissingFont(const Ref<SceneObject>& targetObj);
    bool GetConfirmCheck(const std::string& strKey);
    void SetConfirmCheck(const std::string& strKey, bool bValue);
    bool IsConfirmSkipCheck(const std::string& strUIName);
    void SetConfirmSkip(const std::string& strUIName, bool bSkip);

    // --- Colours and texts
    static std::string Get_enum_TextColor(enum_TextColor color);
    static enum_TextColor Get_enum_TextColor_Rank(int Rank);
    static enum_TextColor Get_enum_TextColor_PkGrade(PK_GRADE e_PkGrade);
    static Color GetColorByHexadecimal(const std::string& hexadecimalColor);
    static void SetTextColor(enum_TextColor textColor, const Ref<Text>& label);
    static std::string RichTextColor(const std::string& ColorHexCode, const std::string& text);
    static std::string RichTextColor(enum_TextColor color, const std::string& text);
    static std::string Get_EnumColor_From_CSVText(const std::string& Key);
    std::string StringFormat(const std::string& Origin, int Type);
    std::string TypeSetting(int index);
    static std::string Add_Increase_Tostring(const std::string& A, const std::string& B);
    static std::string Add_Increase_Tostring(const std::string& A);
    static void SetTwoLineText(const std::string& inputText, const Ref<Text>& label);

    // --- Sprites, character art and display names
    std::shared_ptr<Sprite> GetSprite(const std::string& strKey, AtlasType atlasType);
    std::shared_ptr<Sprite> GetJobIcon(PCJob job, int type);
    std::shared_ptr<Sprite> GetMunpaIcon(int munpaIconID);
    std::shared_ptr<Sprite> GetCharBigImage(PCJob job, PCSex sex);
    std::shared_ptr<Sprite> GetCharProfileImage(int index, bool big);
    std::string GetBasePkGradeICon(PK_GRADE MyPKGrade);
    std::string iCharGradeName(int index);
    int iCharGradeCheck(int index);
    std::string GetCharSpineName(CharacterType characterType, int index, int Type);
    Ref<SceneObject> GetSpine(const std::string& fileName, const Ref<SceneObject>& parent, int Type, bool bPc,
                              Dele_GetSpine_Cor Dele_AfterSpine);
    std::string GetTitle(int grade);
    std::string GetMyungho(int grade);
    std::string GetGrade(PCGrade_2914K grade);
    std::string GetCampGrade(PCCampGrade_2914K campGrade);
    std::string GetJobStr(JOB_TYPE job);
    std::string GetPartisanStr(PCPartisan_2914K Partisan);
    std::string GetGradeName(int i32Grade);
    std::string GetMunpaClassStr(int _class);
    std::string GetItem_Option_Translate(int statIndex);
    std::string HyulgaekGrade(PK_GRADE key);
    std::string GetPkGradeBuff(PK_GRADE key);
    std::string GetPkGradeDeBuff(PK_GRADE key);
    void GradeEffectOn(int iGrade, const List<Ref<SceneObject>>& effects);
    float GetDisplayResolution(int width, int height, int type);
    void SetSpriteScale(const Ref<SceneObject>& object, float fScale);
    void SetMeshScale(const Ref<SceneObject>& object, float fScale);
    void SetMeshPos(const Ref<SceneObject>& object, float fScale);

    // --- Times, numbers and currencies
    std::string GetTimeStr_Remain(uint32_t uTime, bool bUseDays);
    std::string GetTimeStr_Remain_WithStr(uint32_t uTime, bool bUseDays);
    std::string GetTimeStr_Remain_SiegeTab(uint32_t uTime);
    std::string GetTimeStr_Remain_RaidRemain(uint32_t uTime);
    std::string GetTimeStr_Remain_BossRaidRemain(uint32_t uTime);
    std::string GetTimeStr_RemainTime_DoubleUnit(uint32_t uTime, const std::string& OnZeroTime);
    std::string GetTimeStr(uint32_t uTime);
    std::string NumberSymbol(int64_t num, const std::string& LastSymbol = "", int WantSymbolsNum = 0,
                             int WantDemicalPoint = 0);
    int GetPriceTypeItemindex(enum_CostType coinType);
    int GetPriceTypeItemindex(int coinType) { return GetPriceTypeItemindex(static_cast<enum_CostType>(coinType)); }
    int64_t GetValueOfPriceType(enum_CostType coinType);
    int64_t GetValueOfPriceType(int coinType) { return GetValueOfPriceType(static_cast<enum_CostType>(coinType)); }
    bool CheckCost(enum_CostType type, int cost);
    bool IsCoinType(int index);
    std::string GetName_Goods(enum_CostType type);
    std::string GetName_Goods(int type) { return GetName_Goods(static_cast<enum_CostType>(type)); }
    std::string GetCostIconStr(enum_CostType type);
    std::shared_ptr<Sprite> GetSprite_Goods(enum_CostType type);
    std::shared_ptr<Sprite> GetSprite_Goods(int type);
    std::string GetCostIconStr(enum_CoinType type, int iIndex);
    std::shared_ptr<Sprite> GetSprite_Goods(enum_CoinType type, int iIndex);
    void SetCoinItemIcon(const Ref<ItemIcon_New>& icon, enum_CoinType e_CoinType, int iIndex, bool bBoundType,
                         int64_t i64Value);

    // --- NPC talk and the gauge of automatic quests
    Routine NpcTalkProcess_New(int npcID, uint32_t npcFUnique);
    Routine NpcTalkProcess_Select(int npcID, uint32_t npcFUnique);
    void NormalNpcTalk(int npcIndex, uint32_t npcFUnique);
    void NormalNpcTalk_ConfirmRecive(int order);
    void FunctionNpcAction(const _TextData_NPCInfo_New* npcInfo, uint32_t npcFUnique);
    void FunctionNpcAction_New(const _TextData_NPCInfo_New* npcInfo, uint32_t npcFUnique);
    void FunctionNpcVoice(int npcID);
    void FindNPC(int index);
    void AutoClickNpc(int index);
    void StartAutoQuestGuage(float time, const Ref<Slider>& slider, std::function<void()> action);
    Routine SetAutoQuestGuage(float time, Ref<Slider> slider, std::function<void()> action);
    void CloseAutoQuestGuage(const Ref<SceneObject>& gauge);
    Routine AutuQuestCoroutineCheck(std::function<void()> action);
    void TalkUIOpened(bool IsOpen);

    // --- The arrow that points the way
    void Active_DirectionArrow_Object(bool OnOff);
    void ClearDirectionArrow();
    void SetDirectionArrow_Transform(const Ref<SceneObject>& transform, const Ref<SceneObject>& object = nullptr);
    void SetFindPosArrow_Transform(int iWarpIndex);
    void SetFindPosArrow_Only_Transform(const Int3& tile, bool bLoop);
    void SetDirectionArrow_Object(int iWarpIndex, const Ref<SceneObject>& object);
    void DirectionArrowCheck();

    // --- Refreshing the open windows after an answer
    void UpdateItem();
    void UpdateItemProcess();
    void UpdateSkill(bool NeedReSetList);
    void UpdateWeightUI();
    void Update_Tax();
    void TempUISet();
    void AlramMessage(const std::string& message, SettingArray type, int _Alarm, bool bSound);
    void Logout_ConfirmRecive(bool confirm, bool check, int val1, int val2, int val3, const std::string& input);
    void GoCharSelect_ConfirmRecive(bool confirm, bool check, int val1, int val2, int val3, const std::string& input);
    void ConfirmRecive(bool confirm, bool check, int val1, int val2, int val3, const std::string& input);
    bool DungeonCheck();
    float GetStatPer(StatType2914K statType, int _level, uint64_t _exp);
    void MemoryUIActive();
    void MemoryUIUpdate();
    void PlusPC();
    void MinusPC();
    void OnClickAnimChange();

    // --- Dialogs. Each returns at once; its window is filled some frames later. "baseValue" stands for the usual text.
    void ConfirmWin_Type1(enum_BtnType confirmType, Delegate_ConfirmReceive_Type1 dele, const std::string& content1,
                          const std::string& content2, const std::string& var, const std::string& title = "baseValue",
                          const std::string& leftBtn = "baseValue", const std::string& rightBtn = "baseValue");
    void ConfirmWin_OfflineMode_Alarm(enum_BtnType confirmType, Delegate_Confirm_OfflineMode_Alarm dele,
                                      const std::string& content1, const std::string& content2, const std::string& var,
                                      const std::string& title = "baseValue", const std::string& leftBtn = "baseValue",
                                      const std::string& rightBtn = "baseValue");
    void ConfirmWin_ConnectType(enum_BtnType confirmType, Delegate_ConfirmReceive_ConnectType dele,
                                const std::string& content1, const std::string& content2, const std::string& var,
                                const std::string& title = "baseValue", const std::string& leftBtn = "baseValue",
                                const std::string& rightBtn = "baseValue");
    void ConfirmWin_EntireRegist(enum_BtnType buttonType, Delegate_ConfirmReceive_EntireRegist dele,
                                 const List<int>& idList, ConfirmType confirmType, const std::string& content1,
                                 const std::string& content2, const std::string& var,
                                 const std::string& title = "baseValue", const std::string& leftBtn = "baseValue",
                                 const std::string& rightBtn = "baseValue");
    void ConfirmWin_Check(Delegate_Confirm_Check dele, const std::string& title, const std::string& content,
                          const std::string& checkText, const std::string& btnText, bool bCheck);
    void ConfirmWin_CheckTyping(const std::string& Str_Key, Dele_UICon_ConfirmWin_CheckTyping Dele,
                                const std::string& Title, const std::string& Content, const std::string& Cancle,
                                const std::string& Confirm, const std::string& StrPlaceHolder);
    void ConfirmWin_Input(Delegate_ConfirmReceive_Input3 dele, const std::string& strTitle,
                          const std::string& strPlaceholder);
    void ConfirmWin_CostInput(Delegate_ConfirmReceive_Input4 dele, const std::string& strTitle,
                              const std::string& strHoldT, uint32_t _UInt32_Hold, const std::string& strPlaceholder,
                              const std::string& strExplain, uint32_t _UInt32_Default, enum_CostType CostType);
    void ConfirmWin_CostInput(Delegate_ConfirmReceive_Input5 dele, const std::string& strTitle,
                              const std::string& strHoldT, int64_t _Int64_Hold, const std::string& strPlaceholder,
                              const std::string& strExplain, int64_t _Int64_Default, enum_CostType CostType);
    void ConfirmWin_Cost(const std::string& strCostT, int cost, const std::string& strHoldT, int hold,
                         Delegate_ConfirmReceive_Cost dele, const std::string& title, enum_CostType CostType,
                         enum_CostType SubCostType);
    void ConfirmWin_Cost(const std::string& strCostT, int64_t cost, const std::string& strHoldT, int64_t hold,
                         Delegate_ConfirmReceive_Cost dele, const std::string& title, enum_CostType CostType,
                         enum_CostType SubCostType);
    void ConfirmWin_CostAndCheckBox(const std::string& strCostT, int64_t cost, const std::string& strHoldT,
                                    int64_t hold, Delegate_ConfirmReceive_Cost_IncludeCheckBox dele,
                                    const std::string& checkText, bool bCheck, const std::string& title,
                                    enum_CostType CostType, enum_CostType SubCostType);
    void ConfirmWin_CostUserType(UserCost costType, const std::string& content, const std::string& strCostT,
                                 Delegate_ConfirmReceive_Cost dele, const std::string& strImageName, int cost,
                                 int iItemIndex, const std::string& title);
    void ConfirmWin_Cost_Ex(const std::string& strCostT, int64_t cost, const std::string& strHoldT, int64_t hold,
                            Delegate_ConfirmReceive_Cost dele, const std::string& title, const std::string& content,
                            const std::string& alert, enum_CostType CostType, enum_CostType SubCostType);
    void Confirm_Win_Exchange(Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID,
                              const std::shared_ptr<ItemLiveData_New>& livedata, const std::string& var,
                              const std::string& title, const std::string& leftBtn, const std::string& rightBtn,
                              bool bIsOnMoneyIcon, const std::string& strAfterMoneyIcon);
    void Confirm_Win_ItemCheck(Delegate_Confirm_Win_ItemCheck dele, const std::shared_ptr<ItemLiveData_New>& livedata,
                               int64_t Qtx, const std::string& var, const std::string& title,
                               const std::string& leftBtn, const std::string& rightBtn, bool isScrap);
    void Confirm_Win_ItemCheck_IncludeCheckBox(Delegate_Confirm_Win_ItemCheck_IncludeCheck dele,
                                               const std::shared_ptr<ItemLiveData_New>& livedata, int Qtx,
                                               const std::string& var, const std::string& title,
                                               const std::string& leftBtn, const std::string& rightBtn,
                                               const std::string& checkText, bool bCheck);
    void Confirm_Win_TradePass(Delegate_Confirm_Win_TradePassExchange _delegate, const std::string& var,
                               const std::string& title, uint32_t uiProductID);
    void ConfirmWin_Enrollment(Delegate__Confirm_Exchange_Register dele, uint32_t uitemUnique);
    void ConfirmWin_Calculator(Confirm_Calculator_Deal dele, int iIndex, uint64_t Unique, int iValue);
    void ConfirmWin_Explain(const std::string& _String_Explain, const std::string& _String_Title,
                            ON_ConfirmWin_ExplainOpen oN_ConfirmWin_ExplainOpen);
    void ConfirmWin_ImagePopup(const std::string& strTitle, const std::string& strImageName,
                               ON_ConfirmWin_Image_PopUp_Open dele);
    void Confirm_DPSStart(const std::string& strTitle, const std::string& strContet, const std::string& strBody);
    void Confirm_Offline(Delegate_ConfirmReceive_Offline del);
    void ConfirmWin_QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele);
    void ConfirmWin_ReadyMessage(Dele_UICon_Confirm_ReadyMessage dele, const std::string& charName, int dIndex,
                                 int difficulty);
    void Confirm_Security(const std::string& DeviceID, const std::string& Token, SocialLoginType loginType);
    void Confirm_GetheringGage(const std::string& _title, float _fTimer);
    void Confirm_ItemUse_Qtx(uint64_t unique, const std::shared_ptr<ItemLiveData_New>& liveData_New);
    void Confirm_ScrapAttainItem(int index, int equipType);
    void Confirm_SkillUpgrade(Dele_Confirm_SkillUpgarde dele_Confirm_SkillUpgarde, int iSkillIndex, uint64_t itemUnique,
                              const std::string& Title, const std::string& Content1, const std::string& Content2,
                              const std::string& str_Button_Cancle, const std::string& str_Button_Confirm,
                              const std::string& str_Sprite_Button_Cancle,
                              const std::string& str_Sprite_Button_Confirm);
    void Confirm_StatFilter(const StatFilterSettingInfo& settingInfo);
    void ConfirmWin_LevelPopup(int iIndex);
    void ConfirmWin_Party(PartyUIState state, const std::string& name, uint32_t unique);
    void Stop_ConfirmWin_Party();
    void Confirm_MiniChat(const std::string& spriteName, const std::string& Info, TalkPosType talkPos, float lifeTime,
                          float delay, const std::string& audioClip);
    void TutorialStartCall(Delegate_ConfirmReceive_TutorialQuest dele, int mainquest, int order, int type,
                           bool worldPos);
    Routine TutorialStart(Delegate_ConfirmReceive_TutorialQuest dele, int mainquest, int order, int type,
                          bool worldPos);
    void TutorialEnd(int mainquest, int order, int type);
    bool EnumUIOpenCheck(enum_UICon kind);

    // --- Results, rewards, probabilities and information windows, opened in the same way
    void ConfirmWin_Reward(int qidx, Delegate_ConfirmReceive_Reward dele, bool bQuick);
    void ConfirmWin_Reward(const std::string& MainTitle, const std::string& SubTitle,
                           Delegate_ConfirmReceive_Reward dele, const List<int>& iArr_ItemIndex,
                           const List<bool>& iArr_ItemBoundType, const List<int>& iArr_UpOrQtx, enum_CostType eCostType,
                           int iRewardCoinValue, int64_t iExp);
    void ConfirmWin_Reward(const std::string& Title, const std::string& subTitle, Delegate_ConfirmReceive_Reward dele,
                           const List<int>& iArr_ItemIndex, const List<bool>& bItemBoundType,
                           const List<int>& iArr_UpOrQtx, const Dictionary<enum_CostType, uint32_t>& Dic_Cost_value,
                           int64_t iExp, bool bCoinOnItemIcon);
    void ConfirmWin_Reward_Munpa(const std::string& mainTitle, const std::string& subTitle,
                                 Delegate_ConfirmReceive_Reward dele, const List<int>& iArr_ItemIndex,
                                 const List<bool>& iArr_ItemBoundType, const List<int>& iArr_UpOrQtx,
                                 enum_CostType eCostType, int iExp, int iContribution, int itokenCount);
    void ConfirmWin_Reward_BossRaid(const std::string& mainTitle, const std::string& subTitle,
                                    Delegate_ConfirmReceive_Reward dele, const List<int>& iArr_ItemIndex,
                                    const List<bool>& iArr_ItemBoundType, const List<int>& iArr_UpOrQtx,
                                    const Dictionary<enum_CostType, uint32_t>& Dic_Cost_value, int iExp);
    void ConfirmWin_Reward_DPS(const std::string& mainTitle, const std::string& subTitle,
                               Delegate_ConfirmReceive_Reward dele, const List<int>& iArr_ItemIndex,
                               const List<bool>& iArr_ItemBoundType, const List<int>& iArr_UpOrQtx,
                               const Dictionary<enum_CostType, uint32_t>& Dic_Cost_value, int iExp);
    void ConfirmWinOccupy_Reward(const std::string& MainTitle, const std::string& SubTitle,
                                 Delegate_ConfirmReceive_Reward dele, enum_CostType eCostType, int iRewardCoinValue);
    void ConfirmRockPaperScissorsReward(const std::string& MainTitle, const std::string& SubTitle,
                                        Delegate_ConfirmReceive_Reward dele, int rewardIndex, int rewardValue);
    void ConfirmCastleProcess(const std::string& MainTitle, const std::string& SubTitle, int iType,
                              Delegate_ConfirmReceive_Reward dele, const std::string& strContent, uint32_t uTime);
    void ConfirmWorldCastleProcess(const std::string& MainTitle, const std::string& SubTitle,
                                   Delegate_ConfirmReceive_Reward dele, const std::string& strContent,
                                   const List<int>& iHp, const List<std::string>& strTeamName);
    void ConfirmWin_OfflineResult(Delegate_ConfirmReceive_Reward dele, const List<stOfflinePickUpItem>& _Info,
                                  int playTime, uint64_t expValue, uint32_t moneyValue);
    void ConfirmWin_UpgradeResult(int BeforeUp, int result, int detail, int itemIndex, bool boundType,
                                  Delegate__Confirm_UpgradeResult dele);
    void ConfirmWin_UpgradeTry(UpgradeType upgradeType, const Ref<UpgradeCon_Base>& CurUpgradeCon,
                               const Ref<ItemIcon_New>& EquipIcon);
    void ConfirmWin_SuhoUpgradeTry(UpgradeType upgradeType, int i32SuhoId,
                                   Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck,
                                   Dele_Confirm_SuhoUpGradeResult_CallBack Dele_Processing,
                                   Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm);
    void ConfirmWin_UpgradeReward(Delegate_ConfirmReceive_UpgradeReward dele,
                                  const std::shared_ptr<ItemLiveData_New>& ItemData,
                                  const _TextData_ItemInfo_New* ItemInfo, int iOldStep, int iResult, int iEnchantGroup);
    void ConfirmWin_TranscendenceResult(const std::shared_ptr<ItemLiveData_New>& ItemData,
                                        const _TextData_TranscendenceItemInfo* TranscendenceItemInfo, int iResult);
    void Confirm_Gacha(Delegate_GachaReceive dele, GachaType type, SummonType type_2, FakeType type_3,
                       GoodsType_Shop type_4, const List<int>& iIndex, int Goobs, int iCashIndex, int iBroadCast,
                       int reversal, int itemCount);
    void Confirm_MakeGage(int index, int cnt, int val_1, int val_2, int val_3, int val_4, int val_5, int val_6,
                          MakeType _Type);
    void Confirm_MakeResult(int makeindex, int successcnt, int failcnt, int perpectCount, int makecnt);
    void Confirm_DailyClearCheck(int iResult, const List<int>& ItemIndexs, const List<bool>& ItemBoundType,
                                 const List<int>& ItemCounts);
    void Confirm_PartyDungeonClearCheck(int iResult, const List<int>& ItemIndexs, const List<bool>& ItemBoundType,
                                        const List<int>& ItemCounts);
    void Confirm_PartyDungeonResultCount();
    void Confirm_InfityTower_Result(int iResult, const List<int>& itemID, const List<int>& itemCount,
                                    const List<bool>& itemBoundType, int64_t iEXP);
    void Confirm_Win_StatReward(enum_StatRewardType _StatRewardType, int iIndex, int iResult);
    void Confirm_Win_StatReward(enum_StatRewardType _StatRewardType, const List<int>& iStatIndex,
                                const List<int>& iStatValue);
    void Confirm_ForsakenLandRewardInfo(int iMemberRank, int64_t lMemberScore,
                                        const std::string& strMemberRank_1st_UserName,
                                        const std::string& strServerRank_1st_ServerName,
                                        const std::string& strBossKill_1st_ServerName);
    void ConfirmWin_Allability(const std::string& strTitle, const std::string& strAbility, int achieve, int total);
    void RewardDelaySaveCall(); // shows what has waited for the end of a draw
    void ConfirmWin_GaChaProb(int index);
    void ConfirmWin_SinsungProb(enum_SinsungType type);
    void ConfirmWin_OptionTradeProb(int itemIndex);
    void ConfirmWin_RecordOptionProb(int groupIndex);
    void ConfirmWin_AlchemyProb(int iAlchemyDrawIndex, bool bBound);
    void ConfirmWin_FortuneProb(int iFortuneIndex);
    void ConfirmWin_MapaeProb(int curLevel, int curGrade);
    void ConfirmWin_SynthesisProb(enum_UICon openUI);
    void ConfirmWin_GemOptionProb(const _TextData_Gem* gemInfo, bool isMainOption);
    void Confirm_UpgradeProb(const std::shared_ptr<ItemLiveData_New>& itemData,
                             const Ref<ListItem_EnchantMaterial>& enchantMaterial, bool needDynamicTrans, int index);
    void ConfirmWin_FortuneAllSet(int iFortuneIndex);
    void ConfirmWin_GemAllSet(int curPageIdx);
    void Confirm_EquipAndFortunePreset();
    void ConfirmWin_OptionTrade(int iIndex);
    void ConfirmWin_ToolTip(int iIndex);
    void Confirm_OptionTrade(const Ref<UpgradeCon_OptionTrade>& optionTrade);
    void Confirm_OptionTrade_Off();
    void ConfirmWin_Sinsung(enum_SinsungType SinsungType, int iIndex);
    void ConfirmWin_CollectionList(const std::shared_ptr<ItemLiveData_New>& itemData);
    void Confirm_SelectionRedraw(ConfirmType type, int index, int unique);
    void Confirm_AwakenUICon(int iType, int iIndex);
    void Confirm_AwakenOptinListUICon(int iType, int iIndex);
    void Confirm_MeditationUICon();
    void Confirm_DungeonInfo(int iDungeonID, int iDungeonDifficulty, int iCastleIndex);
    void Confirm_CastleDungeonInfo(int iDungeonID, int iType, int iDifficulty, int iCastleIndex);
    void Confirm_BossRaidInfo(int iDungeonIndex, int iDifficulty);
    void Confirm_DropItem(int iDungeonID);
    void Confirm_DropItemMunpaDungeon(int iDungeonID);
    void Confirm_DropItemMunpaRaid(int iDungeonID);
    void Confirm_DropItemCooperate(int iDungeonID);
    void Confirm_DPSDungeonRankList();
    void Confirm_WaveDungeonCardList(const List<int>& index);
    void Confirm_WaveDungeonRankingList();
    void Confirm_MunpaRaidInfo(int iRaidID, int remainCnt);
    void Confirm_ForsakenLandRankingInfo(int iUnionDungeonRankingType);
    void Confirm_CastleRankingInfo();
    void Confirm_CastleProclamation(int iCastleIndex, int iCurrentCount, int iMaxCount);
    void Confirm_CastleTariff(int iCastleIndex);
    void Confirm_CastleDistribution(int iCastleIndex);
    void ConfirmWin_Mercenary(int iTariff, int iPower, int iAccess);
    void Confirm_CastleMsg(const std::string& strMsg, bool bError, CastleMsg_EffType _Type, CastleMsg_ImgType _MsgType);
    void Confirm_BossAppearMsg(const std::string& strMsg, bool bError, CastleMsg_EffType _Type,
                               CastleMsg_ImgType _MsgType);
    void Confirm_RoundMsg(const std::string& strMsg);
    void Confirm_CastleEndMsg(int iType, const std::string& strMsg);
    void Confirm_BossHPUICon(const std::string& strBossName, float fHp, uint32_t uFieldUnique);
    void StageClearAlarmRepeat();
    void StageClearAlarm();

protected:
    void Created() override;
    void Step() override;

private:
    void OpenKind(UICon& window, enum_UICon kind, const WindowOpening& with);
    void CloseGroup(const std::function<bool(const UICon& window, enum_UICon kind)>& closes);
    void Tell(Refresh what, std::initializer_list<enum_UICon> kinds);
    Routine Release(enum_UICon kind);
    void ShowReward(RewardDelayData reward);
    Routine ShowReconnect(Delegate_ConfirmReceive_ConnectType dele);
    void WatchScreen(); // fits the interface when the screen's size changes
    Routine PlaceSpine(std::string fileName, Ref<SceneObject> parent, int pose, Dele_GetSpine_Cor placed);
    void Park(const Ref<SceneObject>& frame);
    void ReturnFrame(Ref<SceneObject>& frame);
    void MarkBook(Ref<SceneObject>& frame, int pool, const Ref<SceneObject>& target, bool last);
    List<enum_UICon> loading;

public:
    // --- Windows and layers
    List<Ref<SceneObject>> UIParent; // one parent for each enum_SortingLayer
    Dictionary<enum_UICon, Ref<UICon>> dic_UICon;
    List<Ref<UICon>> list_EscapeUICon; // what the back key closes, the last first
    Ref<SceneObject> _UIOpen_Lock, ExitMessage, TransparentScreen;
    Ref<BaseScreenUI> BaseScreenUI_;
    Ref<HudManage> _HudManage; // shows damage and the like over the field
    Ref<BadgeManager_New> BadgeManager();
    Ref<SimpleNamingCon> SimpleNamingCon_;
    Ref<SimpleAlarmManager> SimpleAlarmManager_, SimpleAlarmManager_Notice_Management; // the second: of operators
    Ref<UISoundManager> uISoundManager;
    List<Ref<SceneObject>> _List_SimpleExplain;
    enum_UICon OpenUI{}, LastFullUICon{}, PreviousUI{}, Test_enum_UICon{};
    int iLastClickTime = 0; // also the idle clock of the save mode
    Dictionary<enum_UICon, RunningRoutine> _Dic_UIReleace;
    List<enum_UICon> _List_RemoveUi;
    Dictionary<enum_UICon, List<Delegate_AfterUIOpen>> _dic__Delegate_AfterUIOpen;
    List<Ref<UICon>> uicon_Temp;
    List<enum_UICon> list_Temp;
    int64_t prevAllPower = 0;
    bool needPowerChange = false;

    // --- Lock
    Ref<UILoadingControler> UILoadingControler_;
    const _TextData_QuestInfo_New* Block_info = nullptr;
    std::string strExpain;
    bool bExchangeCheck = false, bTutorialAutoCheck = false;
    int iExchangeIndex = 0;
    Color UnActiveColor{1, 1, 1, 0.5f}, ActiveColor{1, 1, 1, 1}, ActiveColorGray{0.7f, 0.7f, 0.7f, 1};
    Dictionary<enum_UICon, bool> dic_HideUI; // true: the server has hidden that window
    Dictionary<enum_UI_HIDE, bool> dic_HideFlag;
    bool isCook = false;
    uint32_t _Emergency_Block_UI_type = 0, _Emergency_Block_UI_flag = 0;
    Ref<SceneObject> ReConnectLoading;
    Ref<Text> Text_ReconnectLoading;
    bool isReconnectUIPlaying = false;

    // --- Save mode, screen fit, camera actions
    Ref<SaveModeCon> UI_SaveMode_SaveModeCon;
    bool SaveModeCheck = false, savemodeInit = false;
    List<Ref<Canvas>> bossraidCanvases;
    int bossraidCanvasesSortingId = 0;
    Ref<SceneObject> baseActionButtonParent, baseMainMenuParent, baseLeftIconParent;
    uint32_t uiAutoSaveMode = 0;
    bool bHitAlarm_Sound = false, bHitAlarm_Vibration = false;
    float fHitAlarm_Term = 5, fLastPKHitTime = 0;
    Ref<RectTransform> _MainCanvasTr, _BlurCanvasTr;
    float _fOldScreenWidth = 0, _fOldScreenHeight = 0;
    RunningRoutine _UpdateFoldableRatioCo;
    bool _bUpdataeFoldableFirst = true, _bCanvasScaleChange = false;
    List<Ref<CanvasGroup>> CanvasGroupList; // the first is the main interface
    List<Ref<SceneObject>> InvisibleList;
    Ref<SceneObject> LetterBox;
    RunningRoutine _CameraActCo, _OldCameraActCo;
    bool _bCamera_Action = false;
    int _iCameraActionIndex = 0;
    float _fOldCameraFov = 0;
    Vector3 _OldCameraPos;
    Ref<ModelSocket> _CameraTargetModel;
    Ref<SceneObject> _CameraActionLock;

    // --- Chat
    Dictionary<int, std::shared_ptr<Data_Chat>> dic_ChatData;
    List<int> List_ChatView; // stored lines in the order of arrival
    List<int> list_ChatID;   // those that pass the filter, the newest first
    Dictionary<uint32_t, std::shared_ptr<Chat_Hrf_Data_item>> dic_Chat_Hrf_Data_item;
    Dictionary<uint32_t, std::shared_ptr<Chat_Hrf_Data_MapWarp>> dic_Chat_Hrf_Data_MapWarp;
    Dictionary<uint32_t, std::shared_ptr<Chat_Hrf_Data_PCWarp>> dic_Chat_Hrf_Data_PCWarp;
    List<str_AddChatData> _Queue_AddChatData;
    RunningRoutine _Ie_Queueed_AddChat;
    Ref<Text> Text_ChatHeightSurvey;

    // --- Frames and flags
    Ref<SceneObject> Image_Select_Tab, Image_Select_ListItem, Image_Select_DogamItem, Image_Complete_DogamItem;
    Ref<Image> Image_ShowFuntion;
    Ref<Text> Text_ShowFuntion;
    Ref<Scrolling_Text> Select_ListItem_ScrollingText;
    Dictionary<std::string, bool> Dic_Confirm_Check, Dic_ConfirmSkipCheck;

    // --- Sprites and services
    Dictionary<std::string, std::shared_ptr<Sprite>> dicSprite;
    Dictionary<std::string, Ref<SceneObject>> dic_SpineChar;
    RunningRoutine bundleCoroutine;
    std::shared_ptr<StatFuntion> statFuntion;

    // --- Talk
    Ref<NpcTalkUIContainer> NpcTalkUIContainer_;
    int iTempNpcID = 0;
    uint32_t uTempFUnique = 0;
    RunningRoutine AutoQuestGaugeCoroutine;
    bool AutoQuestStartCheck = false;

    // --- Dialogs and rewards
    RunningRoutine Co_ConfirmWin_Party;
    Ref<SceneObject> _Tutorial_Blur;
    bool _bGachaUIOpen = false, needGachaSkip = false;
    List<RewardDelayData> _List_RewardData;
    int _iUIStatRewardDelay = 0;
    enum_StatRewardType _enum_StatRewardType{9}; // None
    Dictionary<int, int> _Dic_RewardStat;
    int remainSecond = 0;

    // --- Refresh
    int _i32_UseUpdateItemProcessUse = -1, UpdateItemRequestCount = 0;
    Ref<SceneObject> MemoryPanel;
    Ref<Text> PcCnt_Text;
    bool bMemoryActive = false;
    Ref<SceneObject> _UIManager_Debuing;
};
