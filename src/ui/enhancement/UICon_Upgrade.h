// The enhancement window. On the left it lists the player's items in two tabs. On the right it shows the panel of the
// chosen main tab, which works on one of the items. The window owns the list, the tabs and the parts that the panels
// share, and passes the server's answers to the panels.
#pragma once

#include "protocol/Forward.h"
#include "ui/enhancement/KeptChoice.h"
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
class UpgradeCon_Charms;
class UpgradeCon_Element;
class UpgradeCon_FiveSotrn;
class UpgradeCon_GemCombine;
class UpgradeCon_OptionTrade;
class UpgradeCon_Reforge;
class UpgradeCon_Repair;
class UpgradeCon_Ring;
class UpgrdeMultiCon;
class _TextData_ItemInfo_New;
enum class UICon_Upgrade_MainTab : int32_t;

class UICon_Upgrade : public UICon {
public:
    using MainTab = UICon_Upgrade_MainTab;

    // --- Opening and closing (UICon_Upgrade.cpp)
    void Open() override;
    // Chooses that item or material; 0: none. Does nothing if the player doesn't have it.
    void Open(uint64_t unique);
    void Close() override;
    void EscapeClose();                 // the back key first ends the animation of an attempt
    static Ref<UICon_Upgrade> Loaded(); // null until the window has been opened
    // True for stones and scrolls that enhance equipment: their details have the button of this window, too.
    static bool UsesUp(const _TextData_ItemInfo_New& row);

    // --- Tabs and the list of items
    void ClickMainTap(MainTab _index);
    enum BagTab { Ranked, Unranked }; // items with a rank, and items without one
    void ClickTapInventory(BagTab tab);
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    // Does the same as a press on the item in the list.
    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    Ref<ListItem_Upgrade> GetListItem(uint64_t unique) const; // the visible row with that item; null if there is none
    // Frames the item's row; null removes the frame.
    void Seleted_LiveData(const std::shared_ptr<ItemLiveData_New>& item);
    void CheckClear(); // removes the check marks of all rows
    void UpdateUi();

    // --- Buttons that are passed on to the open panel
    void ClickFuntionButton();
    void ClickButtonInInven(); // leads to another panel
    void MiniInvenOpen();
    void ClickProtectedCheck();
    void ClickEffSkip();
    void ClickEffStage();
    void ClickOptionTradeButton();

    // --- Functions for the panels (UICon_Upgrade_Services.cpp)
    enum ButtonState { Grey = 1, Ready, Busy };
    void ButtonToUnabel(ButtonState state);      // sets the look of the button that starts an attempt
    void SetExplainText(const std::string& Msg); // writes a text below the panel; an empty text hides it

    // Puts one of the player's own stones into the panel for one item or for many. Stones that he has locked only go in
    // if he has no others.
    void SetMatterItem();

    // --- Check boxes, which the panels name in UsedParts; ShowSharedParts offers and restores them. …_From_PlayerPrefs
    // restores what the player has chosen last, and …Funtion_OnOff shows or hides the box. Skip: attempts are made
    // without an animation.
    bool IsEffSkip_CheckMarkOn() const { return skip.IsOn(); }
    void SetEffectSkip(bool bIsOn);
    void SetEffectSkip_From_PlayerPrefs() { skip.Restore(); }
    void SetEffectSkip_Funtion_OnOff(bool isThere) { skip.Offer(isThere); }
    void SuspendEffectSkip() { skip.Suspend(); }
    // Stage: they are played on a full screen.
    bool IsStaged() const { return stage.IsOn(); }
    // SpareFailed: when many items are enhanced, those that have failed once aren't tried again.
    bool IsEffFail_CheckMarkOn() const { return spareFailed.IsOn(); }
    void SetEffectFail(bool bIsOn) { spareFailed.Choose(bIsOn); }
    void SetEffectFail_From_PlayerPrefs() { spareFailed.Restore(); }
    void SetEffectFail_Funtion_OnOff(bool isThere) { spareFailed.Offer(isThere); }

    // --- Protection
    // Offers the charms, or ends the protection if the panel doesn't allow any now.
    void CheckItemProtectBlockBySpecialIndex();

    // --- Answers of the server (UICon_Upgrade_Results.cpp)
    // Each goes to the panel that has asked, whichever is open. Nothing happens until the window is loaded.
    static void ItemNetworkResult(const SP_ItemEnchant& answer);
    static void ItemNetworkResult(const SP_ITEMMULTIENCHANT& answer);     // of several items together
    static void ItemNetworkResult(const SP_WOUND_ITEM_REPAIR& answer);    // only told while the panel is in sight
    static void ItemNetworkResult(const SP_FIVE_ELEMENT_ENCHANT& answer); // a stone was engraved on an item
    static void ItemNetworkResult(const SP_ELEMENT_ENCHANT& answer);
    static void ItemNetworkResult(const SP_RING_ENCHANT& answer);
    static void ItemNetworkResult_Reforge(const SP_ITEM_REFORGE& answer);
    static void FiveGemCombine(const SP_FIVE_ELEMENTAL_COMBINE& answer); // stones were joined
    static void CheckUseProtectItem(int result);                         // SUCCESS switches the protection on

    // --- Panels
    Ref<UpgradeCon_Base> _UpgradeConBase; // the open panel
    Ref<::UpgradeCon> UpgradeCon;
    Ref<UpgrdeMultiCon> _MultyUpgradeCon;
    Ref<UpgradeCon_Repair> _UpgradeCon_Repair;
    Ref<UpgradeCon_OptionTrade> _UpgradeCon_OptionTrade;
    Ref<UpgradeCon_Ring> _UpgradeCon_Ring;
    Ref<UpgradeCon_Reforge> _UpgradeCon_Reforge;
    Ref<UpgradeCon_FiveSotrn> _UpgradeCon_FiveSotrn;
    Ref<UpgradeCon_GemCombine> _UpgradeCon_GemCombine;
    Ref<UpgradeCon_Element> _UpgradeCon_Element;

    std::optional<MainTab> _iMainTabIndex; // empty while the window is closed
    BagTab inventap = Ranked;              // the chosen one
    List<uint64_t> _SeletedUnique;         // the items in the list, in its order

    // --- The list and the tabs
    Ref<InfinitScroll> _InfinitScroll;
    Ref<Text> _Text_Nothing;
    List<Ref<SceneObject>> _MainTabCon, Img_SelectedMain;
    List<Ref<Text>> _Text_MainTap;
    List<Ref<SceneObject>> Img_SelectedInven;
    List<Ref<Text>> _Text_Inven_MainTab;
    List<Ref<SceneObject>> _SubTabCon; // the two tabs of the list
    Ref<SceneObject> BotCon;

    // --- Parts that the panels share. ShowSharedParts shows those that the open panel names (UsedParts).
    Ref<SceneObject> _MaterialCon, _ItemProtectCon, _RepairCon, _UpgradeCostCon;
    Ref<ListItem_EnchantMaterial> _ListItem_EnchantMaterial, _ListItem_EnchantLucky, _ListItem_RepairMaterial;
    Ref<SceneObject> ItemProtect_CheckMark;
    Ref<SceneObject> EffSkipCon, EffStageCon, EffFailCon;                                 // check boxes
    Ref<SceneObject> EffSkip_CheckMark, EffStage_CheckMark, _UpgradeFailExcept_CheckMark; // their marks
    Ref<Text> Text_Coin_Need, _Text_Explain, _Text_FuntionButton;
    Ref<Text> _Text_InventoryButton; // of the button that leads to another panel
    Ref<Image> _Image_UpgradeBtn, _Image_To_OptionTradeTapBtn;
    Ref<Image> _Image_OptionBtn, _Image_OptionChoiceBtn, _Image_OptionCancelBtn;
    Ref<SceneObject> BlockPanel; // blocks all touches while an attempt is running
    Ref<ItemUpgradeTry_New> ItemUpgradeTry;

protected:
    void Created() override;

private:
    void OpenWindow(); // opens the window without choosing a tab
    void CloseTry();
    void ShowSharedParts();                    // shows the parts that the open panel uses
    void ShowBag(BagTab tab, bool startsAnew); // startsAnew: the list starts at the top, and nothing is chosen
    int Cells() const;                         // how many cells the list has
    void FillList();                           // asks the open panel for the items of the chosen tab
    void TellNothing();                        // writes a text in place of an empty list
    bool IsMultiRunning() const;
    Ref<UpgradeCon_Charms> PanelWithCharms() const; // the open panel; null if it has no use for charms
    enum class Look { Lit, Pale, Dead };            // a pale button can be pressed and then says why it doesn't work
    static void SetButtonLook(const Ref<Image>& button, Look look);

    KeptChoice skip{EffSkipCon, EffSkip_CheckMark, "UICon_Upgrade_EffSkip"};
    KeptChoice stage{EffStageCon, EffStage_CheckMark, "UICon_Upgrade_EffStage"};
    KeptChoice spareFailed{EffFailCon, _UpgradeFailExcept_CheckMark, "UICon_Upgrade_EffFail"};
};
