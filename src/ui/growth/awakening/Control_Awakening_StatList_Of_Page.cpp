/*
 * Lists the stats that each node of a page gives, and works out what the next node is paid with.
 * Set_PageData stores the page, fills the cluster blocks, which fill their own node rows, and ends
 * with ShowNext. ShowNext finds the next node, picks one of its items and keeps it in
 * _struct_NeedItem, which the awake button, the item icon and HasNeedItem rely on. It must run
 * again whenever the player's items or the opened nodes change. Choosing an item from the list
 * only sets chosenItem and goes through ShowNext again.
 */
#include "ui/growth/awakening/Control_Awakening_StatList_Of_Page.h"

#include "art/AwakeningLooks.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/widgets/TextArr.h"
#include "ui/growth/awakening/Control_Awakening_Awake.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/ExplanationWindows.h"

COMPONENT(Control_Awakening_StatList_Of_Page, Component,
          FIELDS(_List_ListItem_Awakeing_StatDataSet, _Image_StatList_BackGround, _Obj_Text_PageName_Parent,
                 _Text_PageName, _Text_CurruntPageName, _Text_AwakeNeedItemCount, _Text_AwakePercent,
                 _Image_AwakeNeedItem, _Button_Awake, Arr_NeedItem, _OBJ_NeedItemList, _Button_SelectItem,
                 _Rect_StatList, Text_Held),
          ACTIONS(OnClick_Percent, OnClickItemIcon, OnClick_SelectItem, OnClick_ItemList))
COMPONENT(ListItem_Awakeing_NeedItem, Component, FIELDS(_Image_AwakeNeedItem, _Text_AwakeNeedItemCount, _Text_Percent),
          ACTIONS())
COMPONENT(ListItem_Awakeing_StatDataSet, Component, FIELDS(_Text_MainName, _List_ListItem_EachNodeStat), ACTIONS())
COMPONENT(ListItem_Awakening_EachNodeStat, Component,
          FIELDS(_Text_NodeName, _List_TextArr, _Obj_AvatarGain, _Text_Awake_AvatarGain, _Text_SpeicalSkill,
                 _RectParent_SpeicalSkill_Help, _Button_SpeicalSkill_Help),
          ACTIONS())

namespace {
bool IsOpen(int node) {
    return AwakeningData::IsOpen(Game().Dic_AwakeningData.Get(node));
}
// The nodes of a cluster; those that the table lacks are left out.
List<_TextData_Awakening*> ClusterOf(int page, int cluster) {
    // An unknown page or cluster gives an empty list. Left-out nodes also shift the places: if the
    // second of three nodes is missing from the table, the third counts as the second of two.
    List<_TextData_Awakening*> known;
    const auto group = TextDataHolder::GetTextData_Awakening().m_PageGroup_GroupData.Get(page);
    const List<int>* all =
        group ? group->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.Find(cluster) : nullptr;
    for (int i = 0; all && i < all->Count(); ++i)
        if (auto* node = TextDataHolder::GetTextData_Awakening().m_dicTextData_Awakening.Get((*all)[i]))
            known.Add(node);
    return known;
}
const _TextData_ItemInfo_New* ItemOf(const struct_NeedItem& need) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(need._i32Item_Index);
}
bool IsHeld(const struct_NeedItem& need) {
    // The item must be in the table, so an unknown one doesn't count as held even if the need is 0
    // pieces.
    return ItemOf(need) && Game().CountToSpend(need._i32Item_Index) >= need._i32NeedCount;
}
// What the node is paid with: the player's choice, or else the first item that he has enough of, or else the first
// item.
const struct_NeedItem* WayOf(const _TextData_Awakening& node, int chosen) {
    // Suppose a node takes A, B or C and the player has enough only of B. Without a choice he pays
    // with B; if he has chosen C, C stays although he can't afford it, and HasNeedItem is then
    // false. All three searches skip items that the table lacks, so ItemOf finds an item for
    // whatever is returned.
    const auto& ways = node._List_NeedItem;
    const auto firstThat = [&](const auto& fits) { return std::ranges::find_if(ways, fits); };
    auto way = firstThat([&](const struct_NeedItem& need) { return ItemOf(need) && need._i32Item_Index == chosen; });
    if (way == ways.end()) way = firstThat(IsHeld);
    if (way == ways.end()) way = firstThat([](const struct_NeedItem& need) { return ItemOf(need) != nullptr; });
    // The pointer leads into the node's own list, so it must not outlive that list; ShowNext
    // copies what it keeps.
    return way == ways.end() ? nullptr : &*way;
}
// The currency that this item stands for, if it is one.
std::optional<enum_CostType> CurrencyOf(const _TextData_ItemInfo_New& item) {
    // There is no direct way from an item to its currency here, so each currency is asked for its
    // item until one matches.
    for (const EnumMember& member : MembersOf(enum_CostType())) {
        const auto currency = static_cast<enum_CostType>(member.Value);
        if (UIManager::instance->GetPriceTypeItemindex(currency) == item.iItem_Index) return currency;
    }
    return std::nullopt;
}
} // namespace

// --- The page

void Control_Awakening_StatList_Of_Page::Set_PageData(int i32Page) {
    // ShowNext and OnClick_SelectItem read this number, so it is stored before anything is drawn.
    _i32PageNum = i32Page;
    // The open list belongs to the next node of the page before, and its rows would offer the
    // wrong items.
    ShowPart(_OBJ_NeedItemList, false);
    const auto page = TextDataHolder::GetTextData_Awakening().m_PageGroup_GroupData.Get(i32Page);
    ShowPart(_Obj_Text_PageName_Parent, page != nullptr);
    // A page that isn't in the table gets the frame of awakening 1.
    _Image_StatList_BackGround->SetSprite(
        UIManager::instance->GetSprite(GetBG_Sprite(page ? page->_i32HighGroup : 1), AtlasType::BundleIconAtlas));
    if (!page) {
        for (const auto& block : _List_ListItem_Awakeing_StatDataSet) ShowPart(block, false);
        // Without this, NeedItem and HasNeedItem would go on answering for the page before.
        _struct_NeedItem = {};
        return;
    }
    _Text_PageName->SetText(page->_GroupName);
    const auto clusters = page->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.Keys();
    ShowRows(_List_ListItem_Awakeing_StatDataSet, clusters.Count(),
             [&](int i, ListItem_Awakeing_StatDataSet& block) { block.Set_As_NodeGroup(i32Page, clusters[i]); });
    ShowNext();
}

// An awakening without a look is logged and gets the first frame. awakeningLooks must therefore
// hold at least one entry.
std::string Control_Awakening_StatList_Of_Page::GetBG_Sprite(int i32HighGroup) {
    if (const AwakeningLook* look = LookOfAwakening(i32HighGroup)) return look->Frame;
    Log::Error(
        "Control_Awakening_StatList_Of_Page - GetBG_Sprite Error - 상위탭에 따른 능력치 표기칸의 테두리 이미지가 "
        "설정되지 않았습니다. : 상위 탭 {}",
        i32HighGroup);
    return awakeningLooks.front().Frame;
}

void Control_Awakening_StatList_Of_Page::ShowNext() {
    const auto* node = TextDataHolder::GetTextData_Awakening().GetNeedOpen_AwakenIndex_OnPage(_i32PageNum).Next;
    // chosenItem is kept from node to node and from page to page. It counts again wherever the
    // next node takes that item, and is passed over where it doesn't.
    const struct_NeedItem* way = node ? WayOf(*node, chosenItem) : nullptr;
    const _TextData_ItemInfo_New* item = way ? ItemOf(*way) : nullptr;
    // This is stored before the button is lit, because HasNeedItem reads it. If there is no next
    // node or no known item, an empty need replaces the old one.
    _struct_NeedItem = way ? *way : struct_NeedItem();
    SetLit(_Button_Awake, HasNeedItem());
    // With a single item there is nothing to choose.
    ShowPart(_Button_SelectItem, node && node->_List_NeedItem.Count() > 1);
    ShowCluster(node);
    _Text_AwakeNeedItemCount->SetColor(Color::White);
    // Only the alpha changes here, so the chance stays shown or hidden as OnClick_Percent left it.
    _Text_AwakePercent->SetAlpha(item ? 1 : 0);
    ShowHeld(item);
    if (!item) {
        _Image_AwakeNeedItem->SetColor({0, 0, 0, 0});
        _Text_AwakeNeedItemCount->SetText("");
        return _Text_AwakePercent->SetText(NoneText);
    }
    _Image_AwakeNeedItem->SetColor(Color::White);
    _Image_AwakeNeedItem->SetSprite(UIManager::instance->GetSprite(*item));
    PriceLook::ShowPrice(_Text_AwakeNeedItemCount, PiecesInText(way->_i32NeedCount), HasNeedItem());
    _Text_AwakePercent->SetText(ChanceText(way->Chance()));
}

void Control_Awakening_StatList_Of_Page::ShowCluster(const _TextData_Awakening* node) {
    ShowPart(_Text_CurruntPageName, node); // the name and its heading
    if (!node) return _Text_CurruntPageName->SetText("");
    const auto [open, all] =
        TextDataHolder::GetTextData_Awakening().GetNodeGroupOpendCount(_i32PageNum, node->_i32StapGroup);
    // The next node is still closed, so it is one past those already open: with 2 of 5 open, the
    // text gets 3 and 5.
    _Text_CurruntPageName->SetText(node->_StepName + "  " + OutOfText(open + 1, all, OutOf::Tight));
}

// A currency is shown in the bar at the top, any other item in this label.
void Control_Awakening_StatList_Of_Page::ShowHeld(const _TextData_ItemInfo_New* item) {
    // No item and an item that is no currency both give an empty value, and the bar then falls
    // back to Coin.
    const std::optional<enum_CostType> currency = item ? CurrencyOf(*item) : std::nullopt;
    if (const auto& screen = UIManager::instance->BaseScreenUI_)
        screen->SetShowCoin(currency.value_or(enum_CostType::Coin), enum_CostType::Gold);
    ShowPart(Text_Held, item && !currency);
    if (item)
        Text_Held->SetText(ReplaceAll(Words("CloneSubTab.ClickTab.Held"), "<COUNT>",
                                      PiecesInText(Game().CountToSpend(item->iItem_Index))));
}

void Control_Awakening_StatList_Of_Page::OnClick_Percent() {
    ShowPart(_Text_AwakePercent, !IsShown(_Text_AwakePercent));
    Control_Awakening_Awake::Sound(e_SoundType::Sound_On_ClickPercentage);
}
void Control_Awakening_StatList_Of_Page::OnClickItemIcon() {
    // When nothing is to be paid, the need is empty; the lookup in the table then decides, and a
    // click on the icon opens no window for an unknown item.
    const int item = _struct_NeedItem._i32Item_Index;
    if (TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Contains(item))
        UIManager::instance->UIOpen_DetailItem(item, false, _struct_NeedItem._i32NeedCount,
                                               enum_UICon_Item_DetailOpenType::BaseInfo);
}

bool Control_Awakening_StatList_Of_Page::HasNeedItem() const {
    // The pieces are counted anew at each call, so the answer is up to date even if ShowNext
    // hasn't run since.
    return IsHeld(_struct_NeedItem);
}

// --- What the next node is paid with

void ListItem_Awakeing_NeedItem::SetData(const struct_NeedItem& StrData) {
    // The row keeps its own copy, which OnClick_ItemList reads when the row is clicked.
    _struct_NeedItem = StrData;
    const _TextData_ItemInfo_New* item = ItemOf(StrData);
    Object().SetActive(item != nullptr);
    if (!item) return;
    _Image_AwakeNeedItem->SetSprite(UIManager::instance->GetSprite(*item));
    PriceLook::ShowPrice(_Text_AwakeNeedItemCount, PiecesText(item->GetName(), StrData._i32NeedCount), IsHeld(StrData));
    _Text_Percent->SetText(ChanceText(StrData.Chance()));
}
void ListItem_Awakeing_NeedItem::Close() {
    Object().SetActive(false);
    // The need is cleared as well as hidden, so the row doesn't keep an item of an earlier node.
    _struct_NeedItem = {};
}

void Control_Awakening_StatList_Of_Page::OnClick_SelectItem() {
    const auto* node = TextDataHolder::GetTextData_Awakening().GetNeedOpen_AwakenIndex_OnPage(_i32PageNum).Next;
    // The same button closes the list: if it is shown, opens is false, no row is filled and the
    // list is hidden. It also stays closed when there is no next node.
    const bool opens = node && !IsShown(_OBJ_NeedItemList);
    // The number of rows is fixed. With 2 items and 4 rows, rows 0 and 1 are filled and rows 2 and
    // 3 closed; items beyond the last row aren't offered.
    for (int i = 0; opens && i < Arr_NeedItem.Count(); ++i)
        if (node->_List_NeedItem.Has(i))
            Arr_NeedItem[i]->SetData(node->_List_NeedItem[i]);
        else
            Arr_NeedItem[i]->Close();
    ShowPart(_OBJ_NeedItemList, opens);
}
void Control_Awakening_StatList_Of_Page::OnClick_ItemList(int row) {
    ShowPart(_OBJ_NeedItemList, false);
    // row must be a valid index of Arr_NeedItem, as it isn't checked here.
    SelectNeedItem(Arr_NeedItem[row]->NeedItemCopyData());
}
void Control_Awakening_StatList_Of_Page::SelectNeedItem(const struct_NeedItem& need) {
    // The choice is kept as an item and not as a row, so it still fits when the next node lists
    // the same item in another place.
    chosenItem = need._i32Item_Index;
    ShowNext();
}

// --- A cluster

void ListItem_Awakeing_StatDataSet::Set_As_NodeGroup(int i32PageNum, int i32NodeGroup) {
    const List<_TextData_Awakening*> nodes = ClusterOf(i32PageNum, i32NodeGroup);
    _Text_MainName->SetText(nodes.Empty() ? "" : nodes[0]->_StepName);
    // With no known nodes this is true, but the name painted below is then empty.
    const bool isWhole = std::all_of(nodes.begin(), nodes.end(), [](auto* node) { return IsOpen(node->_i32Index); });
    TextColours::PaintReached(_Text_MainName, isWhole, TextColours::EffectsOf::Awakenings);
    ShowRows(_List_ListItem_EachNodeStat, nodes.Count(),
             [&](int i, ListItem_Awakening_EachNodeStat& row) { row.SetAs_Node(nodes[i]->_i32Index); });
}

// --- A node

void ListItem_Awakening_EachNodeStat::SetAs_Node(int i32AwakeIndex) {
    // The index must be in the table. Set_As_NodeGroup ensures this by passing only nodes that
    // ClusterOf has found there.
    _TextData_Awakening& node = *TextDataHolder::GetTextData_Awakening().m_dicTextData_Awakening[i32AwakeIndex];
    const List<_TextData_Awakening*> cluster = ClusterOf(node._i32PageIndex, node._i32StapGroup);
    // IndexOf counts from 0, so the third of five nodes gets 3 and 5. It looks for the node's
    // address, which works because ClusterOf returns the table's own nodes and not copies.
    _Text_NodeName->SetText(OutOfText(cluster.IndexOf(&node) + 1, cluster.Count(), OutOf::Tight));
    ShowNewLook(node);
    const auto stats = node.GetStatData().Values();
    // Each line needs at least two texts, the first for the stat's name and the second for its
    // value with the unit.
    ShowRows(_List_TextArr, stats.Count(), [&](int i, TextArr& line) {
        line._TextArr[0]->SetText(TextData_ItemInfo::GetStatData(stats[i]._StatKey));
        line._TextArr[1]->SetText(StatInColumn(stats[i].GetValue(), GameNames::StatUnit(stats[i]._StatKey)));
    });
    ShowExplanation(node);
    // This comes last because it colours the lines in _List_TextArr as ShowRows has left them.
    Paint(node);
}

void ListItem_Awakening_EachNodeStat::ShowNewLook(const _TextData_Awakening& node) {
    const bool changesLook = TextDataHolder::GetTextData_AwakeTrans().Check_ThisAwakeNodeIs_AnimChange(
        node._i32HighGroup, node._i32LowGroup, node._i32Step);
    ShowPart(_Obj_AvatarGain, changesLook);
    if (changesLook)
        _Text_Awake_AvatarGain->SetText(GameMain::GetTranslationFile(
            "UI.Awake.GainAwakeAvatar", "<HighGroupName>", TextData_Awakening::GetHighGroupName(node._i32HighGroup)));
}

void ListItem_Awakening_EachNodeStat::ShowExplanation(const _TextData_Awakening& node) {
    const bool isExplained = node._i32Stat_ApplicationType == _TextData_Awakening::ExplainedFirst;
    ShowPart(_RectParent_SpeicalSkill_Help, isExplained);
    if (!isExplained) return;
    const std::string title = Words("UI.Awake.SpecialSkillExplain");
    _Text_SpeicalSkill->SetText(title);
    // A row is used again for other nodes. Without clearing, one click would also open the
    // explanations of the nodes it showed before.
    _Button_SpeicalSkill_Help->OnClick.Clear();
    // Title and text are copied into the call, so it doesn't depend on the node later. The list
    // around the row is looked up only at the click.
    _Button_SpeicalSkill_Help->OnClick.Add([this, title, text = node._strExplain_On_ApllicationType_2] {
        const auto list = Object().GetComponentInParent<Control_Awakening_StatList_Of_Page>();
        // If the row stands outside such a list, the window keeps its own rectangle.
        const Ref<RectTransform> over = list ? list->_Rect_StatList : nullptr;
        UIManager::instance->ConfirmWin_Explain(text, title, [over](const Ref<UICon_ConfirmWin_Explain>& window) {
            if (over) window->SetMainConRectCopy(over);
        });
    });
}

void ListItem_Awakening_EachNodeStat::Paint(const _TextData_Awakening& node) {
    const Color Gold = Color::Bytes(255, 232, 114), Blue = Color::Bytes(150, 150, 255),
                Closed = Color::Bytes(158, 148, 133);
    // Every kind but Plain is blue, explained nodes included. A closed node moves four fifths of
    // the way to Closed: gold (255, 232, 114) becomes about (177, 165, 129).
    Color color = node._i32Stat_ApplicationType == _TextData_Awakening::Plain ? Gold : Blue;
    // Paler than an open node, but still readable.
    if (!IsOpen(node._i32Index)) color = Color::Lerp(color, Closed, 0.8f);
    for (const Ref<Text>& label : {_Text_NodeName, _Text_Awake_AvatarGain, _Text_SpeicalSkill}) label->SetColor(color);
    for (const auto& line : _List_TextArr)
        for (const Ref<Text>& label : line->_TextArr) label->SetColor(color);
}
