/*
 * Runs the window around the jar: it resets everything on opening, decides which buttons can be
 * used, and places the details of a held item beside its cell. SettingUI sets the state that the
 * other steps share: the flags for a closed jar and for shown results, the work state and the
 * places in the jar. ShowButtons derives the buttons from these and is also registered to run when
 * items or coins are refreshed. Whatever changes the places or the flags has to call it
 * afterwards.
 */
#include "ui/draws/UICon_Alchemy.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/Hud.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/ListItem_AlchemyEssential.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/dialogs/ExplanationWindows.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"

COMPONENT(UICon_Alchemy, UICon,
          FIELDS(_InfinitScroll, _Text_SubTab, Image_Active, ListItem_AlchemyExpectation, ListItem_AlchemyMatter,
                 Eff_Change, Eff_On, EssentialCon, _Text_CurScore, Text_Confirm, Text_Reset, Text_SealFirst,
                 Button_Confirm, Button_Reset, Button_Alchemy, ResetItemIcon, ExpectationLockContainer, _JarSkeletonCon,
                 _Confirm_ExplanationInfo, _Image_Lock),
          ACTIONS(ClickTabButton, ClickExplain, ClickAlchemyCashShopOpen, ClickReLoad, ClickAlchemyStart,
                  ClickProbability))

static const bool jarFollowsMeans = WindowKinds::RefreshesWith<UICon_Alchemy>(
    {Refresh::Items, Refresh::Coins}, enum_UICon::UICon_Alchemy, [](UICon_Alchemy& jar) { jar.ShowButtons(); });

static constexpr int Lid = KnownItem::JarLid;

// --- The window

void UICon_Alchemy::Open() {
    UICon::Open();
    SettingUI();
}
void UICon_Alchemy::Close() {
    HideEffects();
    ShowPart(ExpectationLockContainer, false);
    if (IsShown(_Confirm_ExplanationInfo)) _Confirm_ExplanationInfo->Close();
    // The panel of the details is shared with other windows, so it goes back to its usual place
    // before this window closes.
    RestoreDetails();
    UICon::Close();
}
void UICon_Alchemy::HideEffects() {
    for (const auto* effects : {&Eff_Change, &Eff_On})
        for (const Ref<SceneObject>& effect : *effects) ShowPart(effect, false);
}
void UICon_Alchemy::ClickExplain() {
    _Confirm_ExplanationInfo->Open();
}
void UICon_Alchemy::ClickAlchemyCashShopOpen() {
    // Only an open jar has to be remembered, because the server keeps the materials of a closed
    // one. This must happen now, since SettingUI empties the places at the next opening;
    // LoadMatterItemList then puts the items back.
    leftForShop.Clear();
    for (const Item& item : Array_MatterItem)
        if (item && !bMatterConfirmed) leftForShop.Add(item->unique);
    UIManager::instance->UIOpen(enum_UICon::UICon_CashShop);
    Close();
}

void UICon_Alchemy::SettingUI() {
    bMatterConfirmed = hasResults = false;
    SetWork(Work::None); // the player may have closed the window while an answer was awaited
    BuildJar();
    // The order matters: the tab filters the collected materials and leaves out what lies in the
    // jar, so both the list and the emptied places must be ready before ClickTabButton.
    CollectMaterials();
    Array_MatterItem.fill(nullptr);
    ClickTabButton(AllRanks);
    NameEssentials();
    HideEffects();
    ShowPart(ExpectationLockContainer, false);
    ResetItemIcon->SetItemIcon(Lid);
    ShowMaterials();
    ShowButtons();
    // Called without indexes, this clears the cells of the results. The places are empty here, so
    // the jar plays its resting animation.
    LoadExpectationItem();
}

// --- The buttons

void UICon_Alchemy::ShowButtons() {
    const int lids = Game().CountToSpend(Lid);
    const std::string left = PriceLook::PriceText(PiecesInText(lids), lids > 0);
    const int coins = GetPointCost();
    const std::string price = PriceLook::PriceText(coins, enum_CostType::Coin);
    Text_Confirm->SetText(GameMain::GetTranslationFile("UI.ALCHEMY.RELOAD_FIRST", "<ITEM_COUNT>", left));
    Text_Reset->SetText(GameMain::GetTranslationFile("UI.ALCHEMY.RELOAD_AGAIN", "<COIN>", price));
    ShowPart(Button_Confirm, !bMatterConfirmed);
    ShowPart(Button_Reset, bMatterConfirmed);
    ShowPart(Text_SealFirst, !bMatterConfirmed); // otherwise the places for the results would be empty without a word
    SetUsable(Button_Confirm, GetMatterItemCheck());
    SetUsable(Button_Reset, true);
    if (Game().money < coins) SetLit(Button_Reset->GetComponent<Image>(), false); // a press still shows the price
    SetUsable(Button_Alchemy, hasResults);
    // Tells why the start is dead, in the order of the player's steps: first fill the places, then
    // close the jar. Once the jar is closed no reason is given, even while the results are still
    // appearing.
    Button_Alchemy->SetWhyDead(
        bMatterConfirmed ? "" : Words(GetMatterItemCheck() ? "UI.ALCHEMY.SEAL_FIRST" : "UI.ALCHEMY.FILL_FIRST"));
}

// --- The details of an item whose cell is held

void UICon_Alchemy::Step() {
    // While the jar plays or waits for its answer, holding a cell opens no details.
    if (work != Work::None) return held.Drop();
    const Ref<ListItem_AlchemyList> row = held.Follow(*Object().Parent());
    if (!row) return;
    _ListItem_SelectItem = row;
    row->OpenDetail();
}
void UICon_Alchemy::PlaceDetails(UICon_Item_Detail& details, ListItem_AlchemyList& row) {
    RectTransform& panel = details._ItemDetailCon_Base()->Rect_Own();
    // Saved only by the first call. A later one would find the panel already moved, and
    // RestoreDetails would then put it back in the wrong place.
    if (!detailPlace) detailPlace = panel.AnchoredPosition();
    struct Edges {
        float Left, Right;
    };
    const auto edgesOf = [](const RectTransform& part) {
        const auto corners = part.WorldCorners(); // the first is the lower left corner, the third the upper right one
        return Edges{corners[0].X, corners[2].X};
    };
    const Edges beside = edgesOf(row._RectOwn()), now = edgesOf(panel);
    const float width = now.Right - now.Left;
    // The details go to the right of the cell if they fit on the screen, otherwise to its left.
    // With a panel 400 wide and a screen of 1920, a cell from 1400 to 1500 gives 1900, so left is
    // 1500; a cell from 1600 to 1700 gives 2100, so left is 1200.
    const bool hasRoom = beside.Right + width <= Input::ScreenSize().X;
    const float left = hasRoom ? beside.Right : beside.Left - width;
    // Moves by the distance between the present left edge and the wanted one, so the panel's pivot
    // plays no part, and its height stays.
    panel.Object().SetPosition(panel.Object().Position() + Vector3{left - now.Left, 0, 0});
}
void UICon_Alchemy::RestoreDetails() {
    const auto details = UIManager::instance->Find<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail);
    // Without a saved place the panel wasn't moved. The saved one is dropped in either case, so
    // that the next PlaceDetails saves a fresh one.
    if (details && detailPlace) details->_ItemDetailCon_Base()->Rect_Own().SetAnchoredPosition(*detailPlace);
    detailPlace.reset();
}
