// How the cash shop opens, and what it lists.
#include "ui/shops/UICon_CashShop.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/records/QuestRecords.h"
#include "game/rules/TutorialRules.h"
#include "game/state/OwnState.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Shops.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/shops/TextData_CashShop.h"
#include "tables/shops/TextData_CashStorePopUp.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/MenuDot.h"
#include "ui/shops/Control_GachaView.h"
#include "ui/shops/Control_GoodsDetail.h"
#include "ui/shops/Control_GoodsView.h"
#include "ui/shops/Control_Storage.h"
#include "ui/shops/Control_ViewDetailComponent.h"
#include "ui/shops/Control_ViewDetailReward.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/ListItem_CashShop.h"

COMPONENT(UICon_CashShop, UICon,
          FIELDS(Text_MainTab, Text_SubTab, Go_MainTab, Go_MainTabImg, Badge_MainTap, Go_SubTabImg, SubTab,
                 CashShop_ItemList, _Badge_Storage, ListItem_CashShopGroup_Goods, _MileageText, Control_GoodsDetail,
                 Control_GoodsView, Control_ViewDetailComponent, Control_ClickViewDetails, Control_Storage,
                 Control_Withdraw, Control_GachaListView),
          ACTIONS(ClickMainTab, ClickLockerOpen, ClickWithdraw, ClickDetail, GoWebShop, ComingSoon))
OPTIONAL(UICon_CashShop, ComingSoon) // for layouts with buttons of later
COMPONENT(Control_GachaView, UICon_Confirm_GachaProb, FIELDS(), ACTIONS())

using Kind = enum_UICon;

// The table of defines marks the tabs that have new goods, a bit for each. Such a tab has a dot until the player has
// pressed it, and the menu until he has pressed all of them.
namespace {
// Bit n stands for main tab n. ClickMainTab sets it.
struct SeenTabs {
    int Bits = 0;
};
// Keeps the bits of the table that the player hasn't pressed yet. If the table says 6, for tabs 1
// and 2, and he has pressed tab 1, which is bit 2, then 4 remains and only tab 2 has a dot.
int TabsWithNews() {
    return TextDataHolder::GetTextData_Define().Number("CashShopBadge") & ~OwnState<SeenTabs>().Bits;
}
} // namespace
static const MenuDot goodsDot{{.Places = {&BadgeManager_New::_obj_Badge_Cash_Shop},
                               .Window = enum_UICon::UICon_CashShop,
                               .IsLit = [] { return TabsWithNews() != 0; }}};

// Registered when the program starts, so that the mileage stays current while the shop is open.
// Open writes it the first time.
static const bool showsMileage =
    WindowKinds::RefreshesWith<UICon_CashShop>(Refresh::Coins, Kind::UICon_CashShop, [](UICon_CashShop& shop) {
        WriteText(shop._MileageText, PriceLook::HeldText(Game().mileage, enum_CostType::Mileage));
    });

Ref<UICon_CashShop> CashShopWindow() {
    return UIManager::instance->Find<UICon_CashShop>(Kind::UICon_CashShop);
}

void UICon_CashShop::Created() {
    UICon::Created();
    // Only the buttons of the layout are bound here. ShowSubTab binds the copies that it makes
    // later, so each button gets one handler.
    for (int i = 0; i < SubTab.Count(); ++i) BindSubTab(i);
}

// --- Opening and closing

void UICon_CashShop::Server_Open() {
    // Parts that were still showing when the shop was last used would otherwise cover the list.
    ShowPart(Control_GoodsDetail, false);
    ShowPart(Control_GoodsView, false);
    ShowPart(Control_GachaListView, false);
    ShowPart(Control_ViewDetailComponent, false);
    ShowPart(Control_ClickViewDetails, false);
    ShowPart(Control_Withdraw, false);
    ShowPart(Control_Storage, false);
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(Kind::UICon_Item_Detail)) windows.UIClose(Kind::UICon_Item_Detail);
    // If the shop doesn't open, it forgets on which tab it was to begin.
    Requests::Ask(
        *Game().networkMain, [] { Game().networkMain->GetCashShopInfo(ShopRequests::ShopToOpen::Newer); },
        [](RequestEnd how) {
            // After an answer, the tab and the wanted goods must stay noted, since Open reads and
            // clears them itself.
            if (how == RequestEnd::Answered) return;
            OpensOn = CashShopUITab::Package;
            Game().iitemIndexOpenCashShopFromContents = 0;
        });
}

// Opens the advertisements for goods, unless they aren't due yet, or a tutorial or a conversation is running.
static void CheckAndOpen() {
    UIManager& windows = *UIManager::instance;
    // Nor do they open on a world server, or if the table of defines has no CashStorePopup.
    if (Game().IsWorldServer() || !TextDataHolder::GetTextData_Define().Has("CashStorePopup")) return;
    if (windows.dic_UICon.Contains(enum_UICon::Tutorial) && IsLedByTutorial()) return;
    if (!windows.EnumUIOpenCheck(enum_UICon::UICon_NPCTalk_Container) &&
        TextDataHolder::GetTextData_CashStorePopUp().IsDue())
        windows.UIOpen(enum_UICon::UICon_Confirm_CashStorePopup);
}

// Without a number in the table no tab has a dot.
static void TellIfNewsAreMissing() {
    const std::string key = "CashShopBadge";
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    if (!defines.Has(key))
        Log::Warning("Define Error_CashShop_Key_UnContain");
    else if (!ParseNumber<int>(defines.Value(key)))
        Log::Warning("Define Error_CashShop : {}", defines.Value(key));
}
void UICon_CashShop::Open() {
    // Both wishes are taken before the check for a hidden shop. They are used up even if it
    // doesn't open, so they can't affect a later opening.
    const CashShopUITab tab = std::exchange(OpensOn, CashShopUITab::Package);
    const int wanted = std::exchange(Game().iitemIndexOpenCashShopFromContents, 0);
    if (IsHiddenByServer(Kind::UICon_CashShop)) return;
    UICon::Open();
    TellIfNewsAreMissing();
    TapBadgeOn();
    WriteText(_MileageText, PriceLook::HeldText(Game().mileage, enum_CostType::Mileage));
    if (wanted != 0) {
        // Wanted goods win over the noted tab, and no advertisements open on top of them.
        ClickWantCashItemOutCashShop(wanted);
    } else {
        // This is not ClickMainTab, because a tab that the shop merely opens on doesn't count as
        // pressed and keeps its dot.
        ShowMainTab(ToInt(tab));
        ClickSubTab(0);
        CheckAndOpen();
    }
}

void UICon_CashShop::Close() {
    UICon::Close();
    // The tabs pressed in the meantime may have cleared the last bit, so the menu's dot is brought
    // up to date.
    MenuDot::HasNews(enum_UICon::UICon_CashShop);
    UIManager::instance->Select_Tab(nullptr);
}

void UICon_CashShop::TapBadgeOn() {
    // The shift comes before the mask. With the bits 6, tab 0 gives 0, tabs 1 and 2 give 1, and
    // tab 3 gives 0.
    for (int tab = 0; tab < Badge_MainTap.Count(); ++tab) ShowPart(Badge_MainTap[tab], TabsWithNews() >> tab & 1);
}

// --- Tabs

constexpr int Recommended = ToInt(CashShopUITab::Package); // this tab shows goods of all the others

// One recommended group that passes the table's check is enough to show the tab.
bool UICon_CashShop::HasRecommandTab() const {
    for (const auto& [key, goods] : TextDataHolder::GetTextData_CashShop().dic_RecommandTabMapping)
        if (TextDataHolder::GetTextData_CashShop().GetTabCntCheck(key, TextData_CashShop::Recommendation)) return true;
    return false;
}

bool UICon_CashShop::HasMainTab(int tab) const {
    // The recommended tab has its own mapping, so the lookup among the sub-tabs below would not
    // answer for it.
    if (tab == Recommended) return HasRecommandTab();
    const TextData_CashShop& table = TextDataHolder::GetTextData_CashShop();
    return table.dic_SubTabMapping.Contains(tab) && table.GetTabCntCheck(tab, TextData_CashShop::MainTab);
}

void UICon_CashShop::ClickMainTab(int tab) {
    ShowMainTab(tab);
    // Uses maintab and not the parameter, since ShowMainTab may have gone to another tab. The tab
    // that is really shown is the one marked as seen, and the dots are drawn after that.
    OwnState<SeenTabs>().Bits |= 1 << maintab;
    TapBadgeOn();
    ClickSubTab(0);
}
// Prepares a main tab in a fixed order: maintab is set first, then the sub-tabs are built. Callers
// must follow it with ClickSubTab, which reads both to list the goods; until then the rows still
// show the old ones.
void UICon_CashShop::ShowMainTab(int tab) {
    // Details or the locker opened on the previous tab must not stay over the new one.
    Control_Storage->Close();
    Control_GoodsDetail->Close();
    bIAP_Progress = false;
    for (int i = 0; i < Text_MainTab.Count(); ++i) {
        ShowPart(Go_MainTab[i], HasMainTab(i));
        Text_MainTab[i]->SetText(Words("UI.Cashstore.MainTap_" + ToText(i)));
    }
    const auto& tabsBelow = TextDataHolder::GetTextData_CashShop().dic_SubTabMapping;
    // If nothing is recommended, the first main tab of the mapping takes its place. The check for
    // an empty mapping protects the access to its first key.
    if (tab == Recommended && !HasRecommandTab() && !tabsBelow.Empty()) tab = tabsBelow.Keys()[0];
    maintab = tab;
    ShowPart(CashShop_ItemList, true);
    PaintTabs(Text_MainTab, Go_MainTabImg, tab);
    UIManager::instance->Select_Tab(nullptr);
    ShowTabsBelow(tab);
}
// Fills _SubTabList, which translates the place of a button into the table's number for that
// sub-tab. All buttons are hidden first, because the previous tab may have used more of them.
void UICon_CashShop::ShowTabsBelow(int tab) {
    const TextData_CashShop& table = TextDataHolder::GetTextData_CashShop();
    const bool isRecommended = tab == Recommended;
    const auto kind = isRecommended ? TextData_CashShop::Recommendation : TextData_CashShop::TabBelow;
    const std::string name = isRecommended ? "UI.Cashstore.RecommandTap_" : "UI.Cashstore.SubTap_";
    for (const Ref<Button>& button : SubTab) ShowPart(button, false);
    _SubTabList.Clear();
    List<int> ids = isRecommended ? table.dic_RecommandTabMapping.Keys() : table.dic_SubTabMapping.Get(tab);
    if (isRecommended) ids.Sort(); // their goods stand anywhere in the table
    for (const int id : ids) {
        // Sub-tabs that fail the check leave no gap. Of the numbers 3, 5 and 8, with nothing for
        // sale in 5, button 0 stands for 3 and button 1 for 8.
        if (!table.GetTabCntCheck(id, kind)) continue;
        // The count before Add is the place that this number is about to get, so the button and
        // the list entry agree.
        ShowSubTab(_SubTabList.Count(), Words(name + ToText(id)));
        _SubTabList.Add(id);
    }
}
// Relies on maintab and _SubTabList belonging to the same tab, as ShowMainTab leaves them. A place
// without a sub-tab gives an empty list, which happens when ClickSubTab(0) follows a main tab with
// no sub-tabs.
List<_TextData_CashShop*> UICon_CashShop::GoodsBelow(int tab) const {
    const TextData_CashShop& table = TextDataHolder::GetTextData_CashShop();
    const auto& goodsOf = maintab == Recommended ? table.dic_RecommandTabMapping : table.dic_SubTabList;
    return _SubTabList.Has(tab) ? goodsOf.Get(_SubTabList[tab]) : List<_TextData_CashShop*>();
}

void UICon_CashShop::BindSubTab(int tab) {
    // The place is captured by value, so each button keeps its own number.
    SubTab[tab]->OnClick.Add([this, tab] { ClickSubTab(tab); });
}
// Makes as many buttons as are needed by copying the first one, so the layout must have at least
// one. With 4 buttons, a call for place 5 adds the places 4 and 5. Copies are kept for later tabs.
void UICon_CashShop::ShowSubTab(int tab, const std::string& name) {
    const Ref<SceneObject> first = &SubTab[0]->Object();
    while (SubTab.Count() <= tab) {
        const Ref<SceneObject> copy = SceneObject::Copy(first, first->Parent());
        // A copy stays hidden until its own place is shown, since the loop may make several.
        copy->SetActive(false);
        SubTab.Add(copy->GetComponent<Button>());
        Text_SubTab.Add(copy->GetComponentInChildren<Text>(true));
        // The button, its text and its picture share one index, so the three lists must grow
        // together. The picture is found by its position among the children, which is the same in
        // the copy as in the first button.
        Go_SubTabImg.Add(copy->Child(Go_SubTabImg[0]->SiblingIndex()));
        BindSubTab(SubTab.Count() - 1);
    }
    Text_SubTab[tab]->SetText(name);
    ShowPart(SubTab[tab], true);
}

// Rebuilds the list from nothing: all rows are hidden and Arr goes back to 0, and then each Place
// shows the row that it needs. Without the reset, the new goods would stand behind the old ones.
void UICon_CashShop::ClickSubTab(int tab) {
    subtab = tab;
    PaintTabs(Text_SubTab, Go_SubTabImg, tab);
    for (const auto& row : ListItem_CashShopGroup_Goods) ShowPart(row, false);
    Arr = 0;

    List<_TextData_CashShop*> goods = GoodsBelow(tab);
    goods.Sort([](const auto* a, const auto* b) { return a->iCashShop_Order < b->iCashShop_Order; });
    for (const _TextData_CashShop* each : GoodsToList({goods.begin(), goods.end()})) Place(*each);
}

void UICon_CashShop::ClickWantCashItemOutCashShop(int iProductIndex) {
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(iProductIndex);
    // Unknown goods lead to tab 0. This call has to come before the search below, because it fills
    // _SubTabList for the new tab.
    ShowMainTab(goods ? goods->iCashShop_Tab : 0);
    const int below = goods ? _SubTabList.IndexOf(goods->iCashShop_SubTab) : -1;
    // Goods whose sub-tab isn't shown give -1, which becomes the first sub-tab.
    ClickSubTab(std::max(below, 0));
}

// --- The goods: as many in a row as the layout has

void UICon_CashShop::Place(const _TextData_CashShop& goods) {
    // The first row sets the width for all rows and must have at least one place, since the count
    // is used as a divisor.
    const int inRow = ListItem_CashShopGroup_Goods[0]->ListItem_CashShop.Count();
    // With 3 places in a row and 7 goods already listed, the next ones go to row 2, place 1, both
    // counted from 0.
    const int row = Arr / inRow, place = Arr % inRow;
    // The row may lie beyond those of the layout, so it has to exist before it is used.
    UIManager::CheckAndCreateTab(ListItem_CashShopGroup_Goods, row);
    ShowPart(ListItem_CashShopGroup_Goods[row], true);
    const auto& places = ListItem_CashShopGroup_Goods[row]->ListItem_CashShop;
    for (int i = place + 1; i < inRow; ++i) ShowPart(places[i], false); // empty until more goods come
    SetListItem(places[place], goods.iCashShop_Index);
    // Counts up even if SetListItem filled nothing, so the place stays taken and later goods don't
    // move up.
    ++Arr;
}

void UICon_CashShop::SetListItem(const Ref<ListItem_CashShop>& listItem, int sidx) {
    const _TextData_CashShop* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(sidx);
    // An incomplete row, or goods that the table doesn't know, leave the row as it was.
    if (listItem && listItem->IsWhole() && goods) listItem->Fill(*goods);
}
