// Opens windows about enchanting, drawing, making and awakening: tries, their results, and their chances.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"
#include "ui/framework/Delegates.h"

class ItemIcon_New;
class ItemLiveData_New;
class ListItem_EnchantMaterial;
class UpgradeCon_Base;
class UpgradeCon_OptionTrade;
class _TextData_Gem;
class _TextData_TranscendenceItemInfo;
struct KnownUpgrade;
struct OutcomeWords;
struct ShownDraw;
struct StatFilterSettingInfo;
enum class ConfirmType : int32_t;
enum class MakeType : int32_t;
enum class enum_SinsungType : int32_t;

class GrowthDialogs {
public:
    // --- Tries, and their results
    // The panel CurUpgradeCon asks the server and handles the answer.
    void ConfirmWin_UpgradeTry(const Ref<UpgradeCon_Base>& CurUpgradeCon, const Ref<ItemIcon_New>& EquipIcon);
    void ConfirmWin_UpgradeResult(const KnownUpgrade& upgrade);
    // The three functions are called at the first press, at the outcome, which the second one puts into words, and
    // after the window has closed.
    void ConfirmWin_SuhoUpgradeTry(int i32SuhoId, Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck,
                                   Callback<OutcomeWords()> Dele_Processing,
                                   Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm);
    // ItemData: the new item, or after a failure the main one; iResult: 0 for a success; losses: what it has cost.
    void ConfirmWin_TranscendenceResult(const std::shared_ptr<ItemLiveData_New>& ItemData,
                                        const _TextData_TranscendenceItemInfo* TranscendenceItemInfo, int iResult,
                                        const std::string& losses);
    void Confirm_Gacha(const ShownDraw& draw); // the results of a draw or a synthesis
    // type: what kind of thing is drawn again; index: the thing; unique: its entry in the list.
    void Confirm_SelectionRedraw(ConfirmType type, int index, int unique);
    // Shows a figure at work while a gauge fills. Then the dialog asks the server itself to make the things.
    void Confirm_MakeGage(int index, int cnt, const List<int>& materials, MakeType _Type);
    // makeindex: the recipe; the counts of usual successes, failures and great successes.
    void Confirm_MakeResult(int makeindex, int successcnt, int failcnt, int perpectCount);
    // stone: the stone that is used; 0: the window picks one.
    void ConfirmWin_Sinsung(enum_SinsungType SinsungType, int iIndex, uint64_t stone = 0);
    void Confirm_AwakenUICon(int iType, int iIndex); // iType: an enum_AwakenType; iIndex: the guardian or transform
    void Confirm_AwakenOptinListUICon(int iType, int iIndex); // lists what all its awakenings can give

    // --- The exchange of an item's options
    void ConfirmWin_OptionTrade(); // for the item in the enhancement window
    // Lets the player choose between the options of several draws.
    void Confirm_OptionTrade(const Ref<UpgradeCon_OptionTrade>& optionTrade);
    void Confirm_OptionTrade_Off(); // ends that choice of options

    // --- How likely it is
    void ConfirmWin_GaChaProb(int index); // index: a group in the table of draws
    void ConfirmWin_SinsungProb(enum_SinsungType type);
    void ConfirmWin_OptionTradeProb(int itemIndex);
    void ConfirmWin_RecordOptionProb(int groupIndex); // groupIndex: a group in the table of record options
    void ConfirmWin_AlchemyProb(int iAlchemyDrawIndex, bool bBound); // a row of the goblin jar's draws
    void ConfirmWin_FortuneProb(int iFortuneIndex);                  // a tab of the fortune window
    void ConfirmWin_MapaeProb(int curLevel, int curGrade);
    void ConfirmWin_SynthesisProb(enum_UICon openUI); // the window with the synthesis
    void ConfirmWin_GemOptionProb(const _TextData_Gem* gemInfo, bool isMainOption);
    void Confirm_UpgradeProb(const std::shared_ptr<ItemLiveData_New>& itemData,
                             const Ref<ListItem_EnchantMaterial>& enchantMaterial,
                             const Ref<SceneObject>& cell = nullptr); // cell: among those that are enhanced together

    // --- Sets and collections
    void ConfirmWin_FortuneAllSet(int iFortuneIndex); // a tab of the fortune window
    void ConfirmWin_GemAllSet(int curPageIdx);        // a page of worn gems, from 0
    // The collections to which the item belongs.
    void ConfirmWin_CollectionList(const std::shared_ptr<ItemLiveData_New>& itemData);
    // Shows the stats that complete collections give, a line each, and how many collections are complete.
    void ConfirmWin_Allability(const std::string& strTitle, const std::string& strAbility, int achieve, int total);
    void Confirm_StatFilter(const StatFilterSettingInfo& settingInfo);
};
