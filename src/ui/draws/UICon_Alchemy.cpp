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
#include "protocol/Limits.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SelectBoxInfo.h"
#include "ui/draws/ListItem_AlchemyEssential.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/dialogs/ExplanationWindows.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"

COMPONENT(UICon_Alchemy, UICon,
          FIELDS(_InfinitScroll, _Text_SubTab, Image_Active, ListItem_AlchemyExpectation, ListItem_AlchemyMatter,
                 Eff_Change, Eff_On, EssentialCon, _Text_CurScore, Text_Confirm, Text_Reset, Button_Confirm,
                 Button_Reset, Button_Alchemy, ResetItemIcon, ExpectationLockContainer, _JarSkeletonCon,
                 _Confirm_ExplanationInfo, _Image_Lock),
          ACTIONS(ClickTabButton, ClickExplain, ClickAlchemyCashShopOpen, ClickReLoad, ClickAlchemyStart,
                  ClickProbability))

namespace {
using Item = UICon_Alchemy::Item;
constexpr int AllRanks = 7, Lid = KnownItem::JarLid;
constexpr const char *SkipWarning = "SetRegisterSkip", *SkipBound = "Alchemy_BoundType";

int RankOf(const Item& item) {
    const auto* row = ItemRowOf(item);
    return row ? row->iItem_ItemRank : 0;
}

// Special bracelets and rings, belts and pendants stay out of the jar.
bool GetAlchemyEquipCheck(int place) {
    using enum ItemEquipPos_New;
    constexpr std::array StayOut{ITEM_POS_CASH_BRACELET, ITEM_POS_CASH_RING, ITEM_POS_BELT, ITEM_POS_NORIGAE};
    return place >= ToInt(ITEM_POS_CAP) && place <= ToInt(ITEM_POS_PALTOSHI) &&
           std::ranges::find(StayOut, ItemEquipPos_New{place}) == StayOut.end();
}
bool CanGoIn(const Item& item) {
    const auto* row = ItemRowOf(item);
    if (!row || !row->IsEquipment()) return false;
    const int* points = row->dicItem_Point.Find(item->reinforcement);
    return item->itemLock != ItemLock::Lock && (!points || *points > 0) && !Game().CheckEquipItem(item->unique) &&
           GetAlchemyEquipCheck(row->iItem_EquipLoc) && item->delTimeStemp == 0;
}
// How many materials of each grade there must be; it is the same for all points.
const Dictionary<int, int>& Essentials() {
    static const Dictionary<int, int> none;
    const auto* first = TextDataHolder::GetTextData_Alchemy().m_dicTextData_AlchemyDraw.Get(1);
    return first ? first->dic_EssentialRank : none;
}
} // namespace

// --- The window

void UICon_Alchemy::Open() {
    UICon::Open();
    SettingUI();
}
void UICon_Alchemy::Close() {
    for (const auto* effects : {&Eff_Change, &Eff_On})
        for (const Ref<SceneObject>& effect : *effects) ShowPart(effect, false);
    ShowPart(ExpectationLockContainer, false);
    if (IsShown(_Confirm_ExplanationInfo)) _Confirm_ExplanationInfo->Close();
    RestoreDetails();
    UICon::Close();
}
void UICon_Alchemy::ClickExplain() {
    _Confirm_ExplanationInfo->Open();
}
void UICon_Alchemy::ClickAlchemyCashShopOpen() {
    leftForShop.Clear();
    for (const Item& item : Array_MatterItem)
        if (item && !bMatterConfirmed) leftForShop.Add(item->unique);
    UIManager::instance->UIOpen(enum_UICon::UICon_CashShop);
    Close();
}

void UICon_Alchemy::SettingUI() {
    bMatterConfirmed = isRunning = false;
    ShowPart(_Image_Lock, false); // who has left before a jar opened may go on
    bSkip = UIManager::instance->GetConfirmCheck(SkipStart);
    bRegistSkip = UIManager::instance->GetConfirmCheck(SkipWarning);
    BuildJar();
    CollectMaterials();
    Array_MatterItem.fill(nullptr);
    ClickTabButton(AllRanks);
    for (int i = 0; i < EssentialCon.Count(); ++i) {
        const int rank = i + 1, needed = Essentials().Get(rank);
        ShowPart(EssentialCon[i], needed > 0);
        EssentialCon[i]->Text_Essential->SetText(
            GameMain::GetTranslationFile("UI.ALCHEMY.ESSENTIAL", List<std::string>{"<ITEM_RANK>", "<ITEM_COUNT>"},
                                         {TextData_ItemInfo::GetRankText(rank), ToText(needed)}));
    }
    for (const auto* effects : {&Eff_Change, &Eff_On})
        for (const Ref<SceneObject>& effect : *effects) ShowPart(effect, false);
    ShowPart(ExpectationLockContainer, false);
    ResetItemIcon->SetItemIcon(Lid);
    ShowMaterials();
    ShowButtons();
    LoadExpectationItem();
}

// --- What can go in

void UICon_Alchemy::CollectMaterials() {
    materials.Clear();
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (CanGoIn(item)) materials.Add(item);
    materials.Sort([](const Item& a, const Item& b) {
        return std::pair(-RankOf(a), ItemRowOf(a)->iItem_DetailType) <
               std::pair(-RankOf(b), ItemRowOf(b)->iItem_DetailType);
    });
}
bool UICon_Alchemy::IsVisible(const Item& item) const {
    const int rank = RankOf(item);
    return rank >= 1 && (iRank == AllRanks || rank == iRank) && !item->bDamage &&
           std::find(Array_MatterItem.begin(), Array_MatterItem.end(), item) == Array_MatterItem.end();
}
void UICon_Alchemy::ListMaterials() {
    List_ViewItem.Clear();
    for (const Item& item : materials)
        if (IsVisible(item)) List_ViewItem.Add(item);
}
// The best grade stands first, behind the tab for all of them.
void UICon_Alchemy::ClickTabButton(int _iRank) {
    const bool isTab = _iRank >= 1 && _iRank <= AllRanks;
    PaintTabs(_Text_SubTab, Image_Active, isTab ? AllRanks - _iRank : -1);
    if (!isTab) return Log::Warning("도깨비 항아리에 등록되지 않은 등급 탭입니다. Rank : {}", _iRank);
    iRank = _iRank;
    ListMaterials();
    _InfinitScroll->ScrollListSet(List_ViewItem.Count());
}
void UICon_Alchemy::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_AlchemyList>();
    if (!row) return;
    row->ListArr = listArr;
    row->SetItem(List_ViewItem.Has(listArr) ? List_ViewItem[listArr] : nullptr, enum_AlchemyListType::ListItem);
}

// --- Putting in

void UICon_Alchemy::ChooseMaterial(const Item& item) {
    if (GetMatterItemCheck()) return ToastWords("UI.ALCHEMY.COUNT.ERROR");
    if (!ItemRowOf(item) || item->bDamage) return;
    if (!item->boundType || UIManager::instance->IsConfirmSkipCheck(SkipBound)) return SelectListItemData(item);
    const auto answer = [this, item](bool confirm, bool check) {
        if (!confirm) return;
        UIManager::instance->SetConfirmSkip(SkipBound, check);
        SelectListItemData(item);
    };
    UIManager::instance->ConfirmWin_Check({this, answer}, Words("UI.Confirm.Cost.Notice"),
                                          Words("UI.ALCHEMY.BOUNDTYPE.ALARM"), Words("UI.ALCHEMY.BOUNDTYPE.SKIP"),
                                          Words("UI.ConFirm.Check"));
}
void UICon_Alchemy::SelectListItemData(const Item& item) {
    const int rank = RankOf(item);
    const bool isPrecious = rank > ToInt(enum_ItemRank_Harvolen::Uncommon) || item->reinforcement > 0;
    if (!isPrecious || bRegistSkip) return SetMatterItem(item);
    const auto answer = [this, item](bool confirm, bool check) {
        if (!confirm) return;
        SetMatterItem(item);
        UIManager::instance->SetConfirmCheck(SkipWarning, check);
        bRegistSkip = check;
    };
    UIManager::instance->ConfirmWin_Check(
        {this, answer}, Words("UI.Confirm.Cost.Notice"),
        GameMain::GetTranslationFile("UI.ALCHEMY.ITEMSEIECT.ALARM",
                                     List<std::string>{"<ITEM_RANK>", "<ITEM_UP>", "<ITEM_NAME>"},
                                     {TextData_ItemInfo::GetItemHexColorCodes(rank),
                                      item->reinforcement > 0 ? fmt::format("+{}", item->reinforcement) : "",
                                      ItemRowOf(item)->GetName(item->boundType)}),
        Words("UI.ALCHEMY.MATTER.SKIP"), Words("UI.ConFirm.Check"));
}
void UICon_Alchemy::SetMatterItem(const Item& item) {
    const auto free = std::find(Array_MatterItem.begin(), Array_MatterItem.end(), nullptr);
    if (free == Array_MatterItem.end() || !GetEssentialItem(item)) return;
    *free = item;
    const int slot = static_cast<int>(free - Array_MatterItem.begin());
    PlayJar(fmt::format("3_{}", slot + 1));
    if (Eff_On.Has(slot)) ShowPart(Eff_On[slot], true);
    ListMaterials();
    _InfinitScroll->ChangeDataCnt(List_ViewItem.Count());
    ShowMaterials();
    ShowButtons();
    Play_Sound("Sound_Twelve_Equip");
}
void UICon_Alchemy::RemoveMatterItem(const Item& item) {
    const auto slot = std::find(Array_MatterItem.begin(), Array_MatterItem.end(), item);
    if (bMatterConfirmed || !item || slot == Array_MatterItem.end()) return;
    *slot = nullptr;
    if (Eff_On.Has(slot - Array_MatterItem.begin())) ShowPart(Eff_On[slot - Array_MatterItem.begin()], false);
    PlayFilling();
    ListMaterials();
    _InfinitScroll->ChangeDataCnt(List_ViewItem.Count());
    ShowMaterials();
    ShowButtons();
}
bool UICon_Alchemy::GetMatterItemCheck() const {
    return std::find(Array_MatterItem.begin(), Array_MatterItem.end(), nullptr) == Array_MatterItem.end();
}

int UICon_Alchemy::CountOfRank(int rank) const {
    return static_cast<int>(std::count_if(Array_MatterItem.begin(), Array_MatterItem.end(),
                                          [&](const Item& item) { return item && RankOf(item) == rank; }));
}
int UICon_Alchemy::RankWithoutPlace(const Item& item) const {
    int missing = 0, lowest = 0;
    for (const auto& [rank, needed] : Essentials()) {
        const int lack = std::max(needed - CountOfRank(rank) - (RankOf(item) == rank), 0);
        if (lack > 0 && (lowest == 0 || rank < lowest)) lowest = rank;
        missing += lack;
    }
    const auto free = std::count(Array_MatterItem.begin(), Array_MatterItem.end(), nullptr);
    return missing < free ? 0 : lowest;
}
// Refuses what would take the place of something that the jar must have, and says what that is.
bool UICon_Alchemy::GetEssentialItem(const Item& item) {
    const int lowest = RankWithoutPlace(item);
    if (lowest == 0) return true;
    if (EssentialCon.Has(lowest - 1)) EssentialCon[lowest - 1]->Light(false);
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::OneBtn, [](bool) {},
        GameMain::GetTranslationFile("UI.ALCHEMY.ESSENTIAL.ERROR", "<ITEM_RANK>",
                                     TextData_ItemInfo::GetRankText(lowest)));
    return false;
}
void UICon_Alchemy::SetEssentialItemList() {
    for (int i = 0; i < EssentialCon.Count(); ++i) {
        const int needed = Essentials().Get(i + 1);
        EssentialCon[i]->Light(needed > 0 && CountOfRank(i + 1) >= needed);
    }
}

void UICon_Alchemy::ShowMaterials() {
    for (int i = 0; i < std::min(ListItem_AlchemyMatter.Count(), Slots); ++i)
        ListItem_AlchemyMatter[i]->SetItem(Array_MatterItem[static_cast<size_t>(i)], enum_AlchemyListType::Matter);
    SetEssentialItemList();
    SetAlchemyPoint();
}
void UICon_Alchemy::ShowButtons() {
    const Item lid = Game().FindInvenItemIndex(Lid);
    const int lids = lid ? lid->qtx : 0;
    const std::string left = PriceLook::PriceText(ToText(lids), lids > 0);
    const int coins = GetPointCost();
    const std::string price = PriceLook::PriceText(Amount(coins), Game().money >= coins);
    Text_Confirm->SetText(GameMain::GetTranslationFile("UI.ALCHEMY.RELOAD_FIRST", "<ITEM_COUNT>", left));
    Text_Reset->SetText(GameMain::GetTranslationFile("UI.ALCHEMY.RELOAD_AGAIN", "<COIN>", price));
    ShowPart(Button_Confirm, !bMatterConfirmed);
    ShowPart(Button_Reset, bMatterConfirmed);
    SetUsable(Button_Confirm, GetMatterItemCheck());
    SetUsable(Button_Reset, true);
    SetUsable(Button_Alchemy, false);
    // The results of a sealed jar come at once.
    Button_Alchemy->SetWhyDead(
        bMatterConfirmed ? "" : Words(GetMatterItemCheck() ? "UI.ALCHEMY.SEAL_FIRST" : "UI.ALCHEMY.FILL_FIRST"));
}

// --- Points. Bound materials count half, and choose among other results.

bool UICon_Alchemy::IsBoundType() const {
    return std::ranges::any_of(Array_MatterItem, [](const Item& item) { return item && item->boundType; });
}
void UICon_Alchemy::SetAlchemyPoint() {
    _curScore = 0;
    for (const Item& item : Array_MatterItem) {
        const auto* row = ItemRowOf(item);
        if (!row) continue;
        const int points = row->dicItem_Point.Get(item->reinforcement);
        _curScore += item->boundType ? points / 2 : points;
    }
    const _TextData_Alchemy* draw = DrawFor(_curScore);
    _iGachaIndex = draw ? draw->iIndex : 1;
    _Text_CurScore->SetColor(_curScore == 0 ? Color::Gray : Color::White);
    counting.Kill();
    counting = Tween::Value(
        _tweenScore, static_cast<float>(_curScore), 0.5f,
        [this](float value) {
            _tweenScore = value;
            _Text_CurScore->SetText(GameMain::GetAutoTranslate("UICon_Alchemy.SetAlchemyPoint.1879.27") +
                                    Amount(TruncateToInt<int>(value)));
        },
        Ref<Referable>(this));
}

// --- Details of an item that is held down

void UICon_Alchemy::Step() {
    if (IsShown(_Image_Lock)) return held.Drop();
    const Ref<ListItem_AlchemyList> row = held.Follow(*Object().Parent());
    if (!row) return;
    _ListItem_SelectItem = row;
    row->OpenDetail();
}
void UICon_Alchemy::PlaceDetails(UICon_Item_Detail& details, ListItem_AlchemyList& row) {
    RectTransform& panel = details._ItemDetailCon_Base()->Rect_Own();
    if (!detailPlace) detailPlace = panel.AnchoredPosition();
    struct Edges {
        float Left, Right;
    };
    const auto edgesOf = [](const RectTransform& part) {
        const auto corners = part.WorldCorners(); // from the lower left one round
        return Edges{corners[0].X, corners[2].X};
    };
    const Edges beside = edgesOf(row._RectOwn()), now = edgesOf(panel);
    const float width = now.Right - now.Left;
    const bool hasRoom = beside.Right + width <= Input::ScreenSize().X;
    const float left = hasRoom ? beside.Right : beside.Left - width;
    panel.Object().SetPosition(panel.Object().Position() + Vector3{left - now.Left, 0, 0});
}
void UICon_Alchemy::RestoreDetails() {
    const auto details = UIManager::instance->Find<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail);
    if (details && detailPlace) details->_ItemDetailCon_Base()->Rect_Own().SetAnchoredPosition(*detailPlace);
    detailPlace.reset();
}
