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

void ItemDetailCon_ItemInfoCon::SetText(const Ref<ItemIcon_New>& shown, enum_UICon_Item_DetailOpenType) {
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
    int index = itemIcon->itemInfo->iItem_Index;
    SetText_item_Explain(Text_Explain, Text_Explain_Value, index);
    SetText_ItemJob(Text_Job, Text_Job_Value, index);
    SetText_iItem_GetType(Text_GainType, Text_GainType_Value, index);
    SetText_Price(Text_Price, Text_Price_Value, itemIcon->index);
    StartRemainTime();
    if (owned) {
        SetText_iItem_EffectExplain_New(Text_Effect, Text_Effect_Value, *owned);
        SetText_iItem_GetWeight(Text_Weight, Text_Weight_Value, owned->qtx, index);
        SetText_ItemQtx(Text_QTX, Text_QTX_Value, owned->qtx);
        SetText_Quelity(Text_Quelity, Text_Quelity_Value, *owned);
        SetText_Reforge(*owned);
        SetText_UniqueEffect(Text_UniqueEffect, Text_UniqueEffect_Value, *owned);
        Set_EmblemEffect(*owned);
    } else {
        SetText_iItem_EffectExplain_New(Text_Effect, Text_Effect_Value, index, itemIcon->UpOrCnt);
        SetText_iItem_GetWeight(Text_Weight, Text_Weight_Value, itemIcon->UpOrCnt, index);
        SetText_ItemQtx(Text_QTX, Text_QTX_Value, 1);
    }
    SetText_EnchantAdd_PreSaw(Text_Effect_CashItem, Text_Effect_CashItemValue, itemIcon->index,
                              owned ? owned->reinforcement : 0);
}
void ItemDetailCon_ItemInfoCon::SetText_UseItem() {
    int index = ShownIndex();
    SetText_iItem_CoolTime(Text_CoolTime, Text_CoolTime_Value, index);
    SetText_item_Explain(Text_Explain, Text_Explain_Value, index);
    SetText_ItemJob(Text_Job, Text_Job_Value, index);
    SetText_iItem_GetType(Text_GainType, Text_GainType_Value, index);
    SetText_Price(Text_Price, Text_Price_Value, itemIcon->index);
    StartRemainTime();
    SetText_iItem_EffectExplain_New(Text_Effect, Text_Effect_Value, index, 0);
    SetText_iItem_GetWeight(Text_Weight, Text_Weight_Value, ShownCount(), index);
    SetText_ItemQtx(Text_QTX, Text_QTX_Value, ShownCount());
}
void ItemDetailCon_ItemInfoCon::SetText_EtcItem() {
    int index = ShownIndex();
    SetText_item_Explain(Text_Explain, Text_Explain_Value, index);
    SetText_iItem_GetType(Text_GainType, Text_GainType_Value, index);
    StartRemainTime();
    SetText_iItem_GetWeight(Text_Weight, Text_Weight_Value, ShownCount(), index);
    SetText_ItemQtx(Text_QTX, Text_QTX_Value, ShownCount());
    SetText_Price(Text_Price, Text_Price_Value, itemIcon->index);
}
void ItemDetailCon_ItemInfoCon::SetText_Common() {
    SetText_DetailType(Text_DetailType, Text_DetailType_Value);
    SetText_NeedLevel_Regist(Text_NeedLevel_Regist, Text_NeedLevel_Regist_Value);
    SetText_NeedLevel_Use(Text_NeedLevel_Using, Text_NeedLevel_Using_Value);
    SetText_iItem_Durability(Text_Durability, Text_Durability_Value, itemIcon->index, itemIcon->LiveData);
}

// --- The lines

void ItemDetailCon_ItemInfoCon::SetText_item_Explain(const Label& Index, const Label& Value, int index) {
    // Lines end between words, which the table's hard blanks would tie together.
    const std::string explanation =
        ReplaceAll(TextDataHolder::GetTextData_ItemInfo().GetItemExplian(index), "\u00A0", " ");
    WriteTerm(Index, "UI.Tap.BuffList.Explain");
    Write(Value, explanation);
    ShowBoth(Index, Value, !explanation.empty());
}
void ItemDetailCon_ItemInfoCon::SetText_ItemJob(const Label& Index, const Label& Value, int index) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    bool isOwn = row && Game().CheckJobBit_New(row->iItem_Job);
    WriteTerm(Index, "UI.ITEM.DETAIL.DATA.1");
    Write(Value, TextColours::RichTextColor(isOwn ? enum_TextColor::White : enum_TextColor::CanNotUseItem,
                                            TextDataHolder::GetTextData_ItemInfo().GetItem_Job(index)));
    ShowPart(Value, true);
}
void ItemDetailCon_ItemInfoCon::SetText_iItem_GetType(const Label& Index, const Label& Value, int index) {
    const std::string source = WhereFrom(index);
    ShowPart(Button_Seller, WayToSeller(index) != 0 && !UIManager::instance->CheckUIActive(enum_UICon::UICon_Store));
    WriteTerm(Index, "UI.Item.Detail.Acquire.Way");
    Write(Value, source);
    ShowPart(Value, !source.empty());
}
void ItemDetailCon_ItemInfoCon::ClickSeller() {
    WarpQuestion::GoTo(WayToSeller(ShownIndex()));
}
void ItemDetailCon_ItemInfoCon::SetText_Price(const Label& Index, const Label& Value, int index) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    Write(Index, row ? GameMain::GetTranslationFile("UI.ITEM.DETAIL.DATA.9") : "");
    Write(Value, !row                           ? ""
                 : row->iItem_SellingPrice == 0 ? Words("TextData_ItemInfo.GetItemSell.1232.23")
                                                : PriceLook::SumText(row->iItem_SellingPrice, enum_CostType::Coin));
    ShowPart(Value, row != nullptr);
    if (!row) ShowPart(Index, false);
}
void ItemDetailCon_ItemInfoCon::SetText_iItem_GetWeight(const Label& Index, const Label& Value, int Qtx, int index) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    WriteTerm(Index, "UI.Item.Detail.Weight");
    bool weighs = row && row->iItem_Weight >= 1;
    if (weighs) {
        std::string weight = ToText(row->iItem_Weight);
        bool isEquipment = row->IsEquipment();
        int64_t total = isEquipment ? row->iItem_Weight : static_cast<int64_t>(Qtx) * row->iItem_Weight;
        if (Qtx > 0) weight += " (" + ToText(total) + ")";
        Write(Value, weight);
    }
    ShowPart(Value, weighs);
}
void ItemDetailCon_ItemInfoCon::SetText_ItemQtx(const Label& Index, const Label& Value, int Qtx) {
    WriteTerm(Index, "UI.Item.Detail.Accept");
    Write(Value, ToText(Qtx));
    ShowPart(Value, true);
}
void ItemDetailCon_ItemInfoCon::SetText_iItem_CoolTime(const Label& Index, const Label& Value, int index) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    WriteTerm(Index, "UI.ITEM.DETAIL.DATA.8");
    Write(Value, ToText(static_cast<float>(row ? row->iItem_ReuseTime : 0) / 1000) +
                     GameMain::GetAutoTranslate("ItemDetailCon_ItemInfoCon.SetText_iItem_CoolTime.872.135"));
    ShowBoth(Index, Value, true);
}
void ItemDetailCon_ItemInfoCon::SetText_DetailType(const Label& Index, const Label& Value) {
    WriteTerm(Index, "UI.Storage.Type");
    Write(Value, TextData_ItemInfo::GetString_DetailType(itemIcon->itemInfo->iItem_DetailType));
    ShowPart(Value, true);
}

// In the colour of what can't be used while the own character is below it.
void ItemDetailCon_ItemInfoCon::ShowLevel(const Label& Value, int level) {
    if (level >= 1) {
        const Ref<PC>& me = Game()._FieldObjectManage->myPC;
        bool isBelow = me && me->level < level;
        Write(Value, TextColours::RichTextColor(isBelow ? enum_TextColor::CanNotUseItem : enum_TextColor::White,
                                                ToText(level)));
    }
    ShowPart(Value, level >= 1);
}
void ItemDetailCon_ItemInfoCon::SetText_NeedLevel_Regist(const Label& Index, const Label& Value) {
    WriteTerm(Index, "UI.ITEM.DETAIL.DATA.11");
    bool isPotion = itemIcon->itemInfo->CheckCanPotionRegist();
    ShowLevel(Value, isPotion ? itemIcon->itemInfo->iItem_RegistLimitLevel : 0);
}
void ItemDetailCon_ItemInfoCon::SetText_NeedLevel_Use(const Label& Index, const Label& Value) {
    WriteTerm(Index, "UI.ITEM.DETAIL.DATA.16");
    ShowLevel(Value, itemIcon->itemInfo->iItem_UseLimitLevel);
}
void ItemDetailCon_ItemInfoCon::SetText_iItem_Durability(const Label& Index, const Label& Value, int index,
                                                         const std::shared_ptr<ItemLiveData_New>& livedata) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    bool wears = row && row->_i32Durability >= 1;
    if (wears) {
        WriteTerm(Index, "UI.ITEM.DETAIL.DATA.7");
        Write(Value, livedata ? ToText(livedata->durability) : ToText(row->_i32Durability));
    }
    ShowBoth(Index, Value, wears);
}

// What anybody sells has none of its own.
void ItemDetailCon_ItemInfoCon::SetText_Quelity(const Label& Index, const Label& Value,
                                                const ItemLiveData_New& livedata) {
    WriteTerm(Index, "UI.Item.Detail.Quality");
    Write(Value, ItemLiveData_New::GetQulityStr(livedata._iQuelity));
    ShowBoth(Index, Value, livedata._iQuelity != 0);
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
