/*
 * Shows what can be obtained from a source, in one of three forms: folding sections for a drop
 * list, a scrolling list of items with counts, or a plain text. Each way of opening first runs
 * Begin, which shows the right container and empties what the last use left behind. The scrolling
 * forms then collect their items and call ShowList, after which the rows are filled one by one
 * through SetListItem.
 */
#include "ui/dungeons/Control_DropItem.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/enums/Dungeons.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/shops/TextData_GachaRateInfo.h"
#include "ui/dungeons/ListItem_DropItemAccordion.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(Control_DropItem, UICon,
          FIELDS(Text_Title, InfinitScroll, _ItemListCon, _CooperateCon, _ItemGroupAccordions,
                 _Text_CooperateRewardTitle, _Text_CooperateRewardContent),
          ACTIONS())

void Control_DropItem::Begin(const Ref<SceneObject>& face, Source source) {
    UICon::Open();
    Object().SetAsLastSibling();
    for (const Ref<SceneObject>& each : {_ItemListCon, _CooperateCon}) ShowPart(each, each == face);
    // Sections and list are both hidden here, and the chosen form shows its own again afterwards.
    for (const Ref<ListItem_DropItemAccordion>& section : _ItemGroupAccordions) ShowPart(section, false);
    ShowPart(InfinitScroll, false);
    Text_Title->SetText(Words(source == Source::Gacha ? "UI.DROP_ITEM.TITLE.DRAW" : "UI.DROP_ITEM.TITLE"));
    list_DropID.Clear();
    list_DropID_Count.Clear();
    // Without this reset, a cost from an earlier opening would add a row to a list that has none.
    _i64CostValue = 0;
}

void Control_DropItem::Open(int iDropListID) {
    // An unknown list closes the window before Begin has changed its contents.
    if (!TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo.Contains(iDropListID)) return Close();
    Begin(_ItemListCon, Source::Drop);
    ShowDropSections(_ItemGroupAccordions, iDropListID, _ItemListCon->Rectangle()->Height());
}

static bool IsItem(int index) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Contains(index);
}

// --- Texts

static std::string TwoDigits(int dungeon) { // the keys of the texts end with two digits
    // Pads with a zero: 7 becomes 07, while 12 stays as it is.
    return fmt::format("{:02}", dungeon);
}
void Control_DropItem::ShowText(const std::string& title, const std::string& content) {
    Begin(_CooperateCon, Source::Drop);
    _Text_CooperateRewardTitle->SetText(title);
    _Text_CooperateRewardContent->SetText(content);
}
void Control_DropItem::OpenCooperate(int iDungeonID) {
    // The ending is added to the content's key alone, so both kinds of server share the title.
    // Dungeon 7 on a boosting server reads REWARD_CONTENT_07_BOOSTING.
    const std::string number = TwoDigits(iDungeonID), ending = Game()._iBoostingServer == 1 ? "_BOOSTING" : "";
    ShowText(Words("UI.COOPERATE_DUNGEON.REWARD_TITLE_" + number),
             Words("UI.COOPERATE_DUNGEON.REWARD_CONTENT_" + number + ending));
}
void Control_DropItem::OpenMunpaRaid(int iDungeonID) {
    const std::string number = TwoDigits(iDungeonID);
    ShowText(Words("UI.MUNPARAID.REWARD_TITLE_" + number), Words("UI.MUNPARAID.REWARD_CONTENT_" + number));
}

// --- Lists

void Control_DropItem::AddItem(int item, int count) {
    list_DropID.Add(item);
    list_DropID_Count.Add(count);
}
void Control_DropItem::ShowList() {
    ShowPart(InfinitScroll, true);
    // A cost above 0 takes one more row behind the items.
    InfinitScroll->ScrollListSet(list_DropID.Count() + (_i64CostValue > 0 ? 1 : 0));
}

void Control_DropItem::Open_GachaRateInfo(int id) {
    const auto* draws = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.Find(id);
    if (!draws) return Close();
    Begin(_ItemListCon, Source::Gacha);
    // An entry with index 0 names no item and is skipped.
    for (const _TextData_GachaRateInfo* draw : *draws)
        if (draw->iGacha_RandomIDX != 0) AddItem(draw->iGacha_RandomIDX, draw->iGacha_UponCnt);
    ShowList();
}
void Control_DropItem::Open(const List<int>& items, enum_CostType costType, int64_t CostValue, int each) {
    Begin(_ItemListCon, Source::Drop);
    // Currency and amount are set after Begin, which would set the amount back to 0.
    _ecostType = costType;
    _i64CostValue = CostValue;
    // Items missing from the table are left out, so there can be fewer rows than were passed in.
    // Each remaining one gets the same count.
    for (int item : items)
        if (IsItem(item)) AddItem(item, each);
    ShowList();
}

void Control_DropItem::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_DropItem>();
    if (!row) return;
    // Places within the list are items, and the one after them is the cost. With 3 items and a
    // cost there are 4 rows, and place 3 shows the currency.
    if (list_DropID.Has(listArr)) {
        row->Set(listArr, list_DropID[listArr], list_DropID_Count[listArr]);
    } else if (_i64CostValue > 0) {
        // The key -1 marks a row that stands for no item, so a reused row doesn't keep the key of
        // its former one.
        row->DataKey = -1;
        row->ListArr = listArr;
        row->ItemIcon->SetDirectly_Goods(_ecostType, static_cast<uint32_t>(_i64CostValue));
        row->Text_ItemName->SetText(UIManager::instance->GetName_Goods(_ecostType));
    }
}
