/*
 * Shows what a drop list can yield, as sections that fold open to a list of items.
 * ShowDropSections assigns each section its label and kind; a section gathers its items only when
 * it unfolds, by testing the drop rows with Holds. Unfolding measures the body at full height,
 * sets it back to zero and lets a tween grow it, while the surrounding view scrolls to keep it
 * visible. Heights go through SetBodyHeight, so a new animation can start from wherever the last
 * one stopped.
 */
#include "ui/dungeons/ListItem_DropItemAccordion.h"

#include "engine/template/Optional.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_DropItem, ListItem, FIELDS(ItemIcon, Text_ItemName), ACTIONS())
COMPONENT(ListItem_DropItemAccordion, UICon, FIELDS(_Text_Label, _InfiniteScroll, RectTrans_Arrow, expandedContentRoot),
          ACTIONS(Click_ArrowButton, ToggleAccordion))
OPTIONAL(ListItem_DropItemAccordion, expandedContentRoot, ToggleAccordion)

constexpr float Seconds_Folding = 0.3f;

static float HeightOfHeader(const ListItem_DropItemAccordion& section) {
    return section._Text_Label->Object().Parent()->Rectangle()->Height();
}

void ListItem_DropItem::Set(int place, int item, int count) {
    ListArr = place;
    DataKey = item;
    const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(item);
    Object().SetActive(row != nullptr); // shown again if the last item was unknown
    if (!row) return;
    // No number for a single piece: on equipment the icon would show it as "+1".
    if (row->IsEquipment() && count == 1) count = 0;
    ItemIcon->SetItemIcon(item, ItemIcon->boundType, count);
    Text_ItemName->SetText(row->GetName(ItemIcon->boundType));
}

void ListItem_DropItem::ClickListItem() {
    // DataKey is stored even for an unknown item, so the table is asked again before the details
    // open.
    if (TextDataHolder::GetTextData_ItemInfo().Find(DataKey))
        UIManager::instance->UIOpen_DetailItem(DataKey, ItemIcon->boundType, 0,
                                               enum_UICon_Item_DetailOpenType::BaseInfo);
}

// The label doubles as the key for Named sections: Holds compares it with GroupName, so it must be
// passed unchanged.
void ListItem_DropItemAccordion::SetAccordian(const std::string& _label, int id, Kind type, int groupIndex) {
    _Text_Label->SetText(_label);
    name = _label;
    _id = id;
    _accordionType = type;
    _accordionGroupIndex = groupIndex;
}
void ListItem_DropItemAccordion::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_DropItem>();
    if (row && list_DropID_Etc.Has(listArr)) row->Set(listArr, list_DropID_Etc[listArr], 0);
}

// Rows with index 0 belong to no section. Materials takes every other row of its type, Group
// matches by index and Named by group name.
bool ListItem_DropItemAccordion::Holds(const _TextData_DropListInfo& drop) const {
    if (drop.Type != _accordionType || drop.iItemIndex == 0) return false;
    if (_accordionType == Group) return drop.iItemIndex == _accordionGroupIndex;
    return _accordionType == Materials || drop.GroupName == name;
}
List<int> ListItem_DropItemAccordion::Items() const {
    return TextDataHolder::GetTextData_DropListInfo().ItemsOf(_id, [this](const auto& drop) { return Holds(drop); });
}

// --- Opening and closing a section. Its height is that of the header and the body; the sections below it move along.

void ListItem_DropItemAccordion::SetBodyHeight(float height) {
    bodyHeight = height;
    const Ref<SceneObject> body = &_InfiniteScroll->Object();
    body->GetComponent<LayoutElement>()->SetPreferred({-1, height});
}
void ListItem_DropItemAccordion::GrowTo(float height, std::function<void()> then) {
    // Two tweens at once would both write the height.
    if (growing) growing.Kill();
    growing = Tween::Value(
        bodyHeight, height, Seconds_Folding, [this](float now) { SetBodyHeight(now); }, this);
    growing.OnEnd(std::move(then));
}
// Closes at once, without animation. The running tween has to be stopped first, or it would go on
// raising the height after it was set to 0.
void ListItem_DropItemAccordion::Fold() {
    if (!IsShown(_InfiniteScroll)) return;
    if (growing) growing.Kill();
    SetBodyHeight(0);
    ShowPart(_InfiniteScroll, false);
    TurnFoldArrow(&RectTrans_Arrow->Object(), false);
    isOpen = false;
}
void ListItem_DropItemAccordion::SetOpen(bool on) {
    isOpen = on;
    TurnFoldArrow(&RectTrans_Arrow->Object(), isOpen, Seconds_Folding);
    // When closing, the body stays visible while it shrinks and is hidden only at the end.
    if (isOpen)
        Unfold();
    else
        GrowTo(0, [this] { ShowPart(_InfiniteScroll, false); });
}

// Works on expandedContentRoot with its own flag, independently of isOpen and the animated body.
void ListItem_DropItemAccordion::ToggleAccordion() {
    isExpanded = !isExpanded;
    ShowPart(expandedContentRoot, isExpanded);
    if (RectTransform* column = Object().Parent()->Rectangle()) column->RebuildNow();
}

void ListItem_DropItemAccordion::Unfold() {
    list_DropID_Etc = Items();
    ShowPart(_InfiniteScroll, true);
    const float row = _InfiniteScroll->list_ListItem[0]->_RectOwn().Height();
    // The body is as high as a whole number of rows.
    const float edges = _InfiniteScroll->fPadTop + _InfiniteScroll->fPadBot, gap = _InfiniteScroll->fSpacing;
    // n rows need n * row + (n - 1) * gap, hence the added gap. With a maximum of 500, edges of
    // 20, rows of 90 and gaps of 10, (500 - 20 + 10) / 100 = 4.9 gives 4 rows, and the body
    // becomes 20 + 360 + 30 = 410 high. At least one row fits, however small the maximum.
    const float room = std::max(std::floor((MaxScrollHeight - edges + gap) / (row + gap)), 1.f);
    const float count = std::min(static_cast<float>(list_DropID_Etc.Count()), room);
    curHeight = edges + row * count + gap * (count - 1);
    SetBodyHeight(curHeight);
    if (RectTransform* column = Object().Parent()->Rectangle()) column->RebuildNow();
    // Called at full height, so that the list creates enough rows.
    _InfiniteScroll->ScrollListSet(list_DropID_Etc.Count());
    // GrowTo starts from bodyHeight, so it has to be back at 0 for the body to grow from nothing.
    SetBodyHeight(0);
    GrowTo(curHeight, nullptr);
    ScrollIntoView();
}
// Scrolls down just far enough to show the whole section at its final height, curHeight, although
// the body has only begun to grow. It never scrolls up.
void ListItem_DropItemAccordion::ScrollIntoView() {
    const Ref<ScrollView> view = Object().Parent()->GetComponentInParent<ScrollView>();
    if (!view || !view->Viewport) return;
    // Positions grow downwards as negative Y. For a section at -600 with a header of 60 and a body
    // of 410 in a viewport of 800, wanted is 600 - (800 - 410 - 60) = 270.
    const float top = -Object().Rectangle()->AnchoredPosition().Y;
    const float wanted = top - (view->Viewport->Height() - curHeight - HeightOfHeader(*this));
    if (view->Content->AnchoredPosition().Y >= wanted) return;
    // Leftover momentum would work against the tween; it is switched on again at the end if the
    // view still exists.
    view->Inertia = false;
    Tween::MoveYTo(view->Content, wanted, Seconds_Folding + 0.2f).OnEnd([view] {
        if (view) view->Inertia = true;
    });
}

// --- All sections of a list

void ShowDropSections(List<Ref<ListItem_DropItemAccordion>>& sections, int dropList, float room) {
    using Section = ListItem_DropItemAccordion;
    // Sections are reused, so those of an earlier list would otherwise remain visible.
    for (const Ref<Section>& section : sections) ShowPart(section, false);
    const auto* drops = TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo.Find(dropList);
    if (!drops) return;
    const auto show = [&](int place) -> Section& {
        UIManager::CheckAndCreateTab(sections, place);
        ShowPart(sections[place], true);
        return *sections[place];
    };
    // Several material rows all set up section 0, while each group takes the next place. Names are
    // collected once each and follow the groups: materials, one group and two rows named alike
    // give sections 0, 1 and 2.
    int place = 1; // the first section is for materials
    List<std::string> named;
    for (const _TextData_DropListInfo* drop : *drops) {
        if (drop->Type == Section::Materials)
            show(0).SetAccordian(Words("Data.Item.DetailType.Material_Item"), dropList, Section::Materials);
        else if (drop->Type == Section::Group && drop->iItemIndex != 0)
            show(place++).SetAccordian(drop->GroupName, dropList, Section::Group, drop->iItemIndex);
        else if (drop->Type == Section::Named && drop->iItemIndex != 0 && !named.Contains(drop->GroupName))
            named.Add(drop->GroupName);
    }
    for (const std::string& name : named) show(place++).SetAccordian(name, dropList, Section::Named);

    // The list has to hold a first section even if nothing drops materials.
    Section& materials = *sections[0];
    materials.ResetMaxScrollHeight();
    // place has not moved, so there is neither a group nor a named section.
    const bool isOnlySection = place == 1;
    if (!isOnlySection || !IsShown(sections[0])) return;
    const float header = HeightOfHeader(materials);
    // Set before SetOpen, because Unfold reads it. With a room of 700 and a header of 60 the body
    // may take 640; if the room doesn't exceed the header, the reset value stays.
    if (room > header) materials.MaxScrollHeight = room - header;
    materials.SetOpen(true);
}
