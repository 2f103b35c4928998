// The enhancement of items. At the left stand the player's items in two tabs, at the right the panel of the chosen main
// tab, which works on one of them. The window keeps the list, the tabs and what the panels share, and hands the
// server's answers to the panel that is open.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class ItemLiveData_New;
class ItemUpgradeTry_New;
class ListItem_EnchantMaterial;
class ListItem_Upgrade;
class Text;
class UpgradeCon;
class UpgradeCon_Base;
class UpgradeCon_Element;
class UpgradeCon_FiveSotrn;
class UpgradeCon_GemCombine;
class UpgradeCon_OptionTrade;
class UpgradeCon_Reforge;
class UpgradeCon_Repair;
class UpgradeCon_Ring;
class UpgrdeMultiCon;
struct ItemInfo_New;
enum class UICon_Upgrade_MainTab : int32_t;

class UICon_Upgrade : public UICon {
public:
    using MainTab = UICon_Upgrade_MainTab;
    static constexpr int ElementTab = 13, OptionsTab = 14; // beside those

    // --- Opening and closing (UICon_Upgrade.cpp)
    void Open() override;
    void Open(uint64_t unique); // on an item, or a material; nothing when the player doesn't have it
    void Close() override;
    void EscapeClose(); // the back key ends the show of an attempt first

    // --- Tabs and the list of items
    void ClickMainTap(MainTab _index) { ClickMainTap(static_cast<int>(_index)); }
    void ClickMainTap(int _index);
    enum BagTab { Ranked, Unranked }; // by whether things have a rank; also an EnchantMatterType
    void ClickTapInventory(BagTab tab);
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item); // as if it had been pressed in the list
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    Ref<ListItem_Upgrade> GetListItem(uint64_t unique) const;             // the row in view that shows it
    void Seleted_LiveData(const std::shared_ptr<ItemLiveData_New>& item); // puts the frame on its row; none removes it
    void CheckClear();                                                    // of all rows
    void UpdateUi();

    // --- Buttons that the open panel serves
    void ClickFuntionButton();
    void MiniInvenOpen();
    void ClickProtectedCheck();
    void ClickEffSkip();
    void ClickEffStage();
    void ClickOptionTradeButton();

    // --- What panels use (UICon_Upgrade_Services.cpp)
    enum ButtonState { Grey = 1, Ready, Busy };
    void ButtonToUnabel(ButtonState state); // of the function button
    enum class Risk { None, MayBreak, IsSafe, MayFall };
    void SetExplainText(Risk risk);              // of the next attempt, below the panel
    void SetExplainText(const std::string& Msg); // there, too; empty for nothing

    // Three check boxes. Panels show those that they need, and restore what the player chose there.
    bool IsEffSkip_CheckMarkOn() const; // the show of attempts is left out
    bool IsStaged() const;              // it is played on a stage of its own
    bool IsEffFail_CheckMarkOn() const; // of many items, what failed once is left alone
    void SetEffectSkip(bool bIsOn);     // the player's choice, which is remembered
    void SetEffectFail(bool bIsOn);
    void SetEffectSkip_From_PlayerPrefs();
    void SetStaged_From_PlayerPrefs();
    void SetEffectFail_From_PlayerPrefs();
    void SuspendEffectSkip(); // off, until the choice is restored
    // Show each box, or hide it.
    void SetEffectSkip_Funtion_OnOff(bool isThere);
    void SetStaged_Funtion_OnOff(bool isThere);
    void SetEffectFail_Funtion_OnOff(bool isThere);

    void CheckUseProtectItem(int result); // the server has allowed protection, or refused it
    // Some materials and high steps allow no protection.
    void CheckItemProtectBlockBySpecialIndex();

    // --- Answers of the server (UICon_Upgrade_Results.cpp)
    void ItemNetworkResult(int result);             // of a repair
    void ItemNetworkResult(int result, int detail); // of an attempt on one item, and on many
    void ItemNetworkResult(int result, const List<uint64_t>& uniques, const List<int>& results,
                           const List<int>& details);
    enum StoneWork { Engraving, Element, Ring };
    void ItemNetworkResult(int result, const ItemInfo_New& item, int work);
    void ItemNetworkResult_Reforge(int result, int detail);
    void FiveGemCombine(int iResult, const List<int>& iResultIndex, const List<int64_t>& i64ResultUnique);

    // --- Panels
    Ref<UpgradeCon_Base> _UpgradeConBase; // the open one
    Ref<::UpgradeCon> UpgradeCon;
    Ref<UpgrdeMultiCon> _MultyUpgradeCon;
    Ref<UpgradeCon_Repair> _UpgradeCon_Repair;
    Ref<UpgradeCon_OptionTrade> _UpgradeCon_OptionTrade;
    Ref<UpgradeCon_Ring> _UpgradeCon_Ring;
    Ref<UpgradeCon_Reforge> _UpgradeCon_Reforge;
    Ref<UpgradeCon_FiveSotrn> _UpgradeCon_FiveSotrn;
    Ref<UpgradeCon_GemCombine> _UpgradeCon_GemCombine;
    Ref<UpgradeCon_Element> _UpgradeCon_Element;

    int _iMainTabIndex = -1;       // the MainTab, or one of those beside; -1 while closed
    int inventap = Ranked;         // the BagTab
    List<uint64_t> _SeletedUnique; // what the list shows, in its order

    // --- The list and the tabs
    Ref<InfinitScroll> _InfinitScroll;
    Ref<Text> _Text_Nothing;
    List<Ref<SceneObject>> _MainTabCon, Img_SelectedMain;
    List<Ref<Text>> _Text_MainTap;
    List<Ref<SceneObject>> Img_SelectedInven;
    List<Ref<Text>> _Text_Inven_MainTab;
    List<Ref<SceneObject>> _SubTabCon; // the inventory tabs
    Ref<SceneObject> BotCon;

    // --- What panels share. Each shows the areas that it needs.
    Ref<SceneObject> _MaterialCon, _ItemProtectCon, _RepairCon, _UpgradeCostCon;
    Ref<ListItem_EnchantMaterial> _ListItem_EnchantMaterial, _ListItem_EnchantLucky, _ListItem_RepairMaterial;
    Ref<SceneObject> ItemProtect_CheckMark, EffSkip_CheckMark, _UpgradeFailExcept_CheckMark;
    Ref<SceneObject> EffSkipCon, EffFailCon; // the check boxes of the last two
    Ref<SceneObject> EffStageCon, EffStage_CheckMark;
    Ref<Text> Text_Coin_Need, _Text_Explain, _Text_FuntionButton;
    Ref<Image> _Image_UpgradeBtn, _Image_To_OptionTradeTapBtn;
    Ref<Image> _Image_OptionBtn, _Image_OptionChoiceBtn, _Image_OptionCancelBtn;
    Ref<SceneObject> BlockPanel; // takes all touches while an attempt is under way
    Ref<ItemUpgradeTry_New> ItemUpgradeTry;

protected:
    void Created() override;

private:
    void OpenWindow(); // without choosing a tab
    void GoBack();     // to the window before: the player has closed this one himself
    void CloseTry();
    void ShowSharedParts();                   // those that the open panel uses
    void ShowBag(BagTab tab, bool isAnother); // another one begins at the top, with nothing chosen
    int Cells() const;                        // of the list
    void FillList();                          // what the open panel lists for the chosen inventory tab
    void TellNothing();                       // in place of an empty list
    bool IsMultiRunning() const;
    enum class Look { Lit, Pale, Dead }; // a pale one says why, when it is pressed
    static void SetButtonLook(const Ref<Image>& button, Look look);

    std::optional<enum_UICon> cameFrom;
};
