#include "ui/items/detail/ItemDetailCon_ItemInfoCon.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/Sellers.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/items/detail/ItemDetailCon_Button.h"
#include "ui/maps/WarpQuestion.h"
#include "ui/stones/EmblemIcon.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ItemDetailCon_ItemInfoCon, Component,
          FIELDS(emblemIcons, EmblemSlotIcon, Lst_Lines, Text_Job_Value, Text_Job, Text_DetailType_Value,
                 Text_DetailType, Text_NeedLevel_Regist_Value, Text_NeedLevel_Regist, Text_NeedLevel_Using_Value,
                 Text_NeedLevel_Using, Text_CoolTime, Text_CoolTime_Value, Text_Durability_Value, Text_Durability,
                 Text_Explain_Value, Text_Explain, Text_Effect_CashItemValue, Text_Effect_CashItem, Text_Effect_Value,
                 Text_Effect, Text_UniqueEffect_Value, Text_UniqueEffect, Text_GainType_Value, Text_GainType,
                 Text_QTX_Value, Text_QTX, Text_Weight_Value, Text_Weight, Text_Price_Value, Text_Price,
                 Text_RemainTime, Text_RemainTime_Value, Text_Quelity, Text_Quelity_Value, Text_Reforge_Key,
                 Text_Reforge_Value, Text_ReforgeStat_Key, Text_ReforgeStat_Value, Button_Seller),
          ACTIONS(ClickSeller))

using Label = ItemDetailCon_ItemInfoCon::Label;

namespace {
// A label that the layout leaves out is passed over.
void Write(const Label& label, const std::string& text) {
    if (label) label->SetText(text);
}
void WriteTerm(const Label& label, const char* key) {
    Write(label, GameMain::GetTranslationFile(key));
}
void ShowBoth(const Label& name, const Label& value, bool on) {
    ShowPart(name, on);
    ShowPart(value, on);
}
// The line goes with its value.
void Fill(const Label& name, const char* term, const Label& value, const std::string& text, bool isShown = true) {
    WriteTerm(name, term);
    Write(value, text);
    ShowPart(value, isShown);
}
} // namespace

void ItemDetailCon_ItemInfoCon::Created() {
    _ItemDetailCon_Base = Object().GetComponentInParent<ItemDetailCon_Base>();
    if (_ItemDetailCon_Base) itemIcon = _ItemDetailCon_Base->itemIcon;
    if (auto scroll = Object().GetComponentInChildren<ScrollView>(true); scroll && !Content) Content = scroll->Content;
    for (const Label& label :
         {Text_Job_Value, Text_DetailType_Value, Text_NeedLevel_Regist_Value, Text_NeedLevel_Using_Value,
          Text_CoolTime_Value, Text_Durability_Value, Text_Explain_Value, Text_Effect_CashItemValue, Text_Effect_Value,
          Text_UniqueEffect_Value, Text_GainType_Value, Text_QTX_Value, Text_Weight_Value, Text_Price_Value,
          Text_RemainTime_Value, Text_Quelity_Value, Text_Reforge_Value, Text_ReforgeStat_Value})
        if (label) List_AllText.Add(label);
    for (const Label& lines : {Text_Effect_Value, Text_UniqueEffect_Value, Text_Effect_CashItemValue,
                               Text_ReforgeStat_Value, Text_Explain_Value}) {
        if (!lines) continue;
        TextStyle style = lines->Style();
        style.LineSpacing = 1.2f; // as far apart as the rows around them
        lines->SetStyle(style);
    }
}
void ItemDetailCon_ItemInfoCon::Disabled() {
    Stop(remainTimeCoroutine);
    remainTimeCoroutine = nullptr;
}

void ItemDetailCon_ItemInfoCon::Open() {
    Object().SetActive(true);
    if (!_ItemDetailCon_Base->_itemDetailCon_Button) return;
    if (auto bar = Object().GetComponentInChildren<ItemDetailCon_Button>(true))
        _ItemDetailCon_Base->_itemDetailCon_Button = bar;
}
void ItemDetailCon_ItemInfoCon::Close() {
    Object().SetActive(false);
}

int ItemDetailCon_ItemInfoCon::ShownIndex() const {
    return itemIcon->LiveData ? itemIcon->LiveData->index : itemIcon->itemInfo->iItem_Index;
}
int ItemDetailCon_ItemInfoCon::ShownCount() const {
    return itemIcon->LiveData ? itemIcon->LiveData->qtx : itemIcon->UpOrCnt;
}

void ItemDetailCon_ItemInfoCon::SetText(const Ref<ItemIcon_New>& shown) {
    itemIcon = shown;
    if (!itemIcon->itemInfo) return;
    ShowPart(EmblemSlotIcon, false);
    if (!emblemIcons.Empty()) emblemIcons[0]->Object().Parent()->Parent()->SetActive(false);
    for (const Label& label : List_AllText) ShowPart(label, false);
    for (const Ref<SceneObject>& line : Lst_Lines) ShowPart(line, false);
    switch (static_cast<enum_Item_EquipType>(itemIcon->itemInfo->iItem_EquipType)) {
    case enum_Item_EquipType::Equip: SetText_Eqauip(); break;
    case enum_Item_EquipType::Consumable: SetText_UseItem(); break;
    case enum_Item_EquipType::ETC: SetText_EtcItem(); break;
    }
    SetText_Common();
    HideEmptyLines();
    if (Content) Content->RebuildNow();
}

// A line stands in a row or column of its own, which goes with its value, so that no gaps are left.
void ItemDetailCon_ItemInfoCon::HideEmptyLines() {
    for (const Label& label : List_AllText) {
        Ref<SceneObject> line = label->Object().Parent()->Parent();
        if (line && Content && line->Parent().Get() == &Content->Object())
            line->SetActive(label->Object().ActiveSelf());
    }
}

void ItemDetailCon_ItemInfoCon::SetText_Eqauip() {
    const auto owned = itemIcon->LiveData;
    int index = ShownIndex();
    SetText_item_Explain(index);
    SetText_ItemJob(index);
    SetText_iItem_GetType(index);
    SetText_Price(index);
    StartRemainTime();
    if (owned) {
        SetText_iItem_EffectExplain_New(*owned);
        SetText_iItem_GetWeight(owned->qtx, index);
        SetText_ItemQtx(owned->qtx);
        SetText_Quelity(*owned);
        SetText_Reforge(*owned);
        SetText_UniqueEffect(*owned);
        Set_EmblemEffect(*owned);
    } else {
        SetText_iItem_EffectExplain_New(index, itemIcon->UpOrCnt);
        SetText_iItem_GetWeight(itemIcon->UpOrCnt, index);
        SetText_ItemQtx(1);
    }
    SetText_EnchantAdd_PreSaw(index, owned ? owned->reinforcement : 0);
}
void ItemDetailCon_ItemInfoCon::SetText_UseItem() {
    int index = ShownIndex();
    SetText_iItem_CoolTime(index);
    SetText_item_Explain(index);
    SetText_ItemJob(index);
    SetText_iItem_GetType(index);
    SetText_Price(index);
    StartRemainTime();
    SetText_iItem_EffectExplain_New(index, 0);
    SetText_iItem_GetWeight(ShownCount(), index);
    SetText_ItemQtx(ShownCount());
}
void ItemDetailCon_ItemInfoCon::SetText_EtcItem() {
    int index = ShownIndex();
    SetText_item_Explain(index);
    SetText_iItem_GetType(index);
    StartRemainTime();
    SetText_iItem_GetWeight(ShownCount(), index);
    SetText_ItemQtx(ShownCount());
    SetText_Price(index);
}
void ItemDetailCon_ItemInfoCon::SetText_Common() {
    SetText_DetailType();
    SetText_NeedLevel_Regist();
    SetText_NeedLevel_Use();
    SetText_iItem_Durability(ShownIndex(), itemIcon->LiveData);
}

// --- The lines

void ItemDetailCon_ItemInfoCon::SetText_item_Explain(int index) {
    // Lines end between words, which the table's hard blanks would tie together.
    const std::string explanation =
        ReplaceAll(TextDataHolder::GetTextData_ItemInfo().GetItemExplian(index), "\u00A0", " ");
    Fill(Text_Explain, "UI.Tap.BuffList.Explain", Text_Explain_Value, explanation);
    ShowBoth(Text_Explain, Text_Explain_Value, !explanation.empty());
}
void ItemDetailCon_ItemInfoCon::SetText_ItemJob(int index) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    bool isOwn = row && Game().CheckJobBit_New(row->iItem_Job);
    Fill(Text_Job, "UI.ITEM.DETAIL.DATA.1", Text_Job_Value,
         TextColours::RichTextColor(isOwn ? enum_TextColor::White : enum_TextColor::CanNotUseItem,
                                    TextDataHolder::GetTextData_ItemInfo().GetItem_Job(index)));
}
void ItemDetailCon_ItemInfoCon::SetText_iItem_GetType(int index) {
    const std::string source = WhereFrom(index);
    ShowPart(Button_Seller, WayToSeller(index) != 0 && !UIManager::instance->CheckUIActive(enum_UICon::UICon_Store));
    Fill(Text_GainType, "UI.Item.Detail.Acquire.Way", Text_GainType_Value, source, !source.empty());
}
void ItemDetailCon_ItemInfoCon::ClickSeller() {
    WarpQuestion::GoTo(WayToSeller(ShownIndex()));
}
void ItemDetailCon_ItemInfoCon::SetText_Price(int index) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    if (!row) return ShowBoth(Text_Price, Text_Price_Value, false);
    Fill(Text_Price, "UI.ITEM.DETAIL.DATA.9", Text_Price_Value,
         row->iItem_SellingPrice == 0 ? Words("TextData_ItemInfo.GetItemSell.1232.23")
                                      : PriceLook::SumText(row->iItem_SellingPrice));
}
void ItemDetailCon_ItemInfoCon::SetText_iItem_GetWeight(int Qtx, int index) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    const int each = row ? row->iItem_Weight : 0;
    std::string weight = ToText(each);
    if (Qtx > 0) weight += " (" + ToText(row && row->IsEquipment() ? each : int64_t{Qtx} * each) + ")";
    Fill(Text_Weight, "UI.Item.Detail.Weight", Text_Weight_Value, weight, each >= 1);
}
void ItemDetailCon_ItemInfoCon::SetText_ItemQtx(int Qtx) {
    Fill(Text_QTX, "UI.Item.Detail.Accept", Text_QTX_Value, ToText(Qtx));
}
void ItemDetailCon_ItemInfoCon::SetText_iItem_CoolTime(int index) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    Fill(Text_CoolTime, "UI.ITEM.DETAIL.DATA.8", Text_CoolTime_Value,
         ToText(static_cast<float>(row ? row->iItem_ReuseTime : 0) / 1000) +
             GameMain::GetAutoTranslate("ItemDetailCon_ItemInfoCon.SetText_iItem_CoolTime.872.135"));
    ShowPart(Text_CoolTime, true);
}
void ItemDetailCon_ItemInfoCon::SetText_DetailType() {
    Fill(Text_DetailType, "UI.Storage.Type", Text_DetailType_Value,
         TextData_ItemInfo::GetString_DetailType(itemIcon->itemInfo->iItem_DetailType));
}

// In the colour of what can't be used while the own character is below it.
static std::string NeededLevel(int level) {
    const Ref<PC>& me = Game()._FieldObjectManage->myPC;
    const bool isBelow = me && me->level < level;
    return TextColours::RichTextColor(isBelow ? enum_TextColor::CanNotUseItem : enum_TextColor::White, ToText(level));
}
void ItemDetailCon_ItemInfoCon::SetText_NeedLevel_Regist() {
    const _TextData_ItemInfo_New& row = *itemIcon->itemInfo;
    const int level = row.CheckCanPotionRegist() ? row.iItem_RegistLimitLevel : 0;
    Fill(Text_NeedLevel_Regist, "UI.ITEM.DETAIL.DATA.11", Text_NeedLevel_Regist_Value, NeededLevel(level), level >= 1);
}
void ItemDetailCon_ItemInfoCon::SetText_NeedLevel_Use() {
    const int level = itemIcon->itemInfo->iItem_UseLimitLevel;
    Fill(Text_NeedLevel_Using, "UI.ITEM.DETAIL.DATA.16", Text_NeedLevel_Using_Value, NeededLevel(level), level >= 1);
}
void ItemDetailCon_ItemInfoCon::SetText_iItem_Durability(int index, const std::shared_ptr<ItemLiveData_New>& livedata) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    const int whole = row ? row->_i32Durability : 0;
    Fill(Text_Durability, "UI.ITEM.DETAIL.DATA.7", Text_Durability_Value,
         livedata ? ToText(livedata->durability) : ToText(whole));
    ShowBoth(Text_Durability, Text_Durability_Value, whole >= 1);
}

// What anybody sells has none of its own.
void ItemDetailCon_ItemInfoCon::SetText_Quelity(const ItemLiveData_New& livedata) {
    Fill(Text_Quelity, "UI.Item.Detail.Quality", Text_Quelity_Value,
         ItemLiveData_New::GetQulityStr(livedata._iQuelity));
    ShowBoth(Text_Quelity, Text_Quelity_Value, livedata._iQuelity != 0);
}

void ItemDetailCon_ItemInfoCon::Set_EmblemEffect(const ItemLiveData_New& livedata) {
    if (!EmblemSlotIcon) return;
    const ItemInfo_New& item = livedata._ItemInfo_New;
    bool hasAny = false;
    if (item.IsValidEmblemData()) {
        for (int slot = 0; slot < std::min(emblemIcons.Count(), 4); ++slot) {
            emblemIcons[slot]->SetIcon(item, slot);
            hasAny |= ToInt(item.GetEmblemShape(slot)) != 0;
        }
        if (hasAny) EmblemSlotIcon->SetIcon(item);
    }
    ShowPart(EmblemSlotIcon, hasAny);
    if (!emblemIcons.Empty()) emblemIcons[0]->Object().Parent()->Parent()->SetActive(hasAny);
}

// --- The rest of its life

void ItemDetailCon_ItemInfoCon::StartRemainTime() {
    if (!itemIcon->LiveData || itemIcon->itemInfo->iItem_UsageTime == 0) return;
    Stop(remainTimeCoroutine);
    if (Object().ActiveInHierarchy()) Start(remainTimeCoroutine, UpdateRemainTime(itemIcon->itemInfo->iItem_Index));
}
Routine ItemDetailCon_ItemInfoCon::UpdateRemainTime(int index) {
    WriteTerm(Text_RemainTime, "UI.BASIC.LIMITED_TIME");
    for (;;) {
        SetText_RemainTime(index);
        co_await Seconds(1);
    }
}
void ItemDetailCon_ItemInfoCon::SetText_RemainTime(int itemindex) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(itemindex);
    bool ends = row && row->iItem_UsageType != 0 && itemIcon->LiveData;
    ShowBoth(Text_RemainTime, Text_RemainTime_Value, ends);
    if (!ends) return;
    const int64_t left = CountDown::SecondsUntil(itemIcon->LiveData->_ItemInfo_New.endTimeStamp);
    Write(Text_RemainTime_Value, DurationText(left));
}
