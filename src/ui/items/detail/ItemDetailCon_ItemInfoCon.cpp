/*
 * Fills the lines of text that describe an item, from its table row and, if there is live data,
 * from the state of that one piece. SetText is the way in: it hides the lines, lets the equipment
 * type choose which fillers run, adds the common lines and lays the content out again. The fillers
 * share itemIcon, which SetText replaces first, so they read the item now shown. An item that
 * expires also gets a routine that rewrites its remaining time until the panel is disabled or
 * filled again. Open has to come before SetText, because that routine starts only on an active
 * object.
 */
#include "ui/items/detail/ItemDetailCon_ItemInfoCon.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemReforge.h"
#include "tables/quests/Sellers.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/LifeLeft.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/stones/EmblemIcon.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ItemDetailCon_ItemInfoCon, ItemEffectLines,
          FIELDS(emblemIcons, EmblemSlotIcon, Text_DetailType_Value, Text_DetailType, Text_NeedLevel_Regist_Value,
                 Text_NeedLevel_Regist, Text_NeedLevel_Using_Value, Text_NeedLevel_Using, Text_CoolTime,
                 Text_CoolTime_Value, Text_Durability_Value, Text_Durability, Text_GainType_Value, Text_GainType,
                 Text_QTX_Value, Text_QTX, Text_Weight_Value, Text_Weight, Text_Price_Value, Text_Price, Icon_Price,
                 Text_RemainTime, Text_RemainTime_Value, Text_Quelity, Text_Quelity_Value, Text_Reforge_Key,
                 Text_Reforge_Value, Text_ReforgeStat_Key, Text_ReforgeStat_Value),
          ACTIONS())

void ItemDetailCon_ItemInfoCon::Created() {
    ItemEffectLines::Created();
    // This label holds several stats at once, joined with line breaks by SetText_Reforge.
    SpaceLines(Text_ReforgeStat_Value);
    _ItemDetailCon_Base = Object().GetComponentInParent<ItemDetailCon_Base>();
    if (_ItemDetailCon_Base) itemIcon = _ItemDetailCon_Base->itemIcon;
    // Gathered once, so that SetText can hide these labels before each filling. Without Content
    // the list stays empty.
    if (Content) List_AllText = Content->Object().GetComponentsInChildren<Text>(true);
}
// Opening the panel again doesn't bring the countdown back. Only the next SetText does, through
// StartRemainTime.
void ItemDetailCon_ItemInfoCon::Disabled() {
    Stop(remainTimeCoroutine);
    remainTimeCoroutine = nullptr;
}

void ItemDetailCon_ItemInfoCon::Open() {
    Object().SetActive(true);
}
void ItemDetailCon_ItemInfoCon::Close() {
    Object().SetActive(false);
}

// Live data knows the real count. Without it, UpOrCnt is a count only for items that aren't
// equipment, so a piece of equipment at step 7 counts as 1, not 7.
int ItemDetailCon_ItemInfoCon::ShownCount() const {
    if (itemIcon->LiveData) return itemIcon->LiveData->qtx;
    return Row().IsEquipment() ? 1 : itemIcon->UpOrCnt; // the icon of equipment has its step instead
}

void ItemDetailCon_ItemInfoCon::SetText(const Ref<ItemIcon_New>& shown) {
    itemIcon = shown;
    // This comes before the hiding, so an icon without item data leaves the lines as they were.
    if (!itemIcon->itemInfo) return;
    // Each line comes back as it is filled.
    for (const Label& label : List_AllText) ShowLine(&label->Object(), false);
    for (const Ref<SceneObject>& line : Lst_Lines) ShowPart(line, false);
    switch (static_cast<enum_Item_EquipType>(itemIcon->itemInfo->iItem_EquipType)) {
    case enum_Item_EquipType::Equip: SetText_Eqauip(); break;
    case enum_Item_EquipType::Consumable: SetText_UseItem(); break;
    case enum_Item_EquipType::ETC: SetText_EtcItem(); break;
    }
    SetText_Common();
    // Comes last, because only now is it settled which lines are visible and how long their texts
    // are.
    if (Content) Content->RebuildNow();
}

// Quality, reforging, unique effect and emblems belong to one particular piece, so without live
// data their lines aren't filled. The effects then follow from the step on the icon alone.
void ItemDetailCon_ItemInfoCon::SetText_Eqauip() {
    const auto owned = itemIcon->LiveData;
    SetText_EtcItem();
    SetText_ItemJob();
    if (owned) {
        SetText_iItem_EffectExplain_New(*owned);
        SetText_Quelity(*owned);
        SetText_Reforge(*owned);
        SetText_UniqueEffect(*owned);
        Set_EmblemEffect(*owned);
    } else {
        SetText_iItem_EffectExplain_New(itemIcon->UpOrCnt);
    }
    SetText_EnchantAdd_PreSaw();
}
void ItemDetailCon_ItemInfoCon::SetText_UseItem() {
    SetText_EtcItem();
    SetText_iItem_CoolTime();
    SetText_ItemJob();
    // The step is 0 because UpOrCnt is a count here: a stack of 20 potions must not be described
    // as step 20.
    SetText_iItem_EffectExplain_New(0);
}
// The lines of materials and the like, which all other items have, too.
void ItemDetailCon_ItemInfoCon::SetText_EtcItem() {
    SetText_item_Explain();
    SetText_iItem_GetType();
    StartRemainTime();
    SetText_iItem_GetWeight();
    SetText_ItemQtx(ShownCount());
    SetText_Price();
}
void ItemDetailCon_ItemInfoCon::SetText_Common() {
    SetText_DetailType();
    SetText_NeedLevel_Regist();
    SetText_NeedLevel_Use();
    SetText_iItem_Durability();
}

// --- The lines

void ItemDetailCon_ItemInfoCon::SetText_iItem_GetType() {
    const int index = Row().iItem_Index;
    const std::string source = WhereFrom(index);
    Fill(Text_GainType, "UI.Item.Detail.Acquire.Way", Text_GainType_Value, source);
}
void ItemDetailCon_ItemInfoCon::SetText_Price() {
    const auto owned = itemIcon->LiveData;
    // Live data, where present, decides the price instead of the table row. A price of 0 still
    // gets its text, but no icon beside it.
    const int64_t price = owned ? ItemRules::SoldFor(*owned, 1) : ItemRules::SoldFor(Row());
    Fill(Text_Price, "UI.ITEM.DETAIL.DATA.9", Text_Price_Value, TextData_ItemInfo::SellingPriceText(price));
    ShowPart(Icon_Price, price != 0);
}
void ItemDetailCon_ItemInfoCon::SetText_iItem_GetWeight() {
    const int each = Row().iItem_Weight, count = ShownCount();
    std::string weight = ItemWeightText(each);
    // With a weight of 5 and a count of 3, the line gives the texts for 5 and, in brackets, 15.
    // Equipment repeats its single weight there, and a count of 0 drops the brackets and changes
    // the line's name. The product is taken in 64 bits, since 30000 times 100000 wouldn't fit an
    // int.
    if (count > 0) weight += " (" + ItemWeightText(Row().IsEquipment() ? each : int64_t{count} * each) + ")";
    Fill(Text_Weight, count > 0 ? "UI.Item.Detail.Weight.All" : "UI.Item.Detail.Weight", Text_Weight_Value, weight,
         each >= 1);
}
void ItemDetailCon_ItemInfoCon::SetText_ItemQtx(int Qtx) {
    Fill(Text_QTX, "UI.Item.Detail.Accept", Text_QTX_Value, ToText(Qtx));
}
void ItemDetailCon_ItemInfoCon::SetText_iItem_CoolTime() {
    Fill(Text_CoolTime, "UI.ITEM.DETAIL.DATA.8", Text_CoolTime_Value,
         ToText(Row().Pause()) +
             GameMain::GetAutoTranslate("ItemDetailCon_ItemInfoCon.SetText_iItem_CoolTime.872.135"));
}
void ItemDetailCon_ItemInfoCon::SetText_DetailType() {
    Fill(Text_DetailType, "UI.Storage.Type", Text_DetailType_Value,
         TextData_ItemInfo::GetString_DetailType(Row().iItem_DetailType));
}

// The level, in the colour for what can't be used if the own character hasn't reached it.
static std::string NeededLevel(int level) {
    const Ref<PC> me = OwnCharacter();
    // Reaching the level exactly is enough: for level 40, a character of 39 gets the warning
    // colour and one of 40 gets white. While there is no own character, the level is white, too.
    const bool isBelow = me && me->level < level;
    return TextColours::RichTextColor(isBelow ? enum_TextColor::CanNotUseItem : enum_TextColor::White,
                                      NeededLevelText(level));
}
void ItemDetailCon_ItemInfoCon::SetText_NeedLevel_Regist() {
    // Items that can't be registered as potions get 0 here, which fails the condition below and
    // keeps the line hidden.
    const int level = Row().CheckCanPotionRegist() ? Row().iItem_RegistLimitLevel : 0;
    Fill(Text_NeedLevel_Regist, "UI.ITEM.DETAIL.DATA.11", Text_NeedLevel_Regist_Value, NeededLevel(level), level >= 1);
}
void ItemDetailCon_ItemInfoCon::SetText_NeedLevel_Use() {
    const int level = Row().iItem_UseLimitLevel;
    Fill(Text_NeedLevel_Using, "UI.ITEM.DETAIL.DATA.16", Text_NeedLevel_Using_Value, NeededLevel(level), level >= 1);
}
void ItemDetailCon_ItemInfoCon::SetText_iItem_Durability() {
    const int whole = Row()._i32Durability;
    // The table's value decides whether the line is there, not the current one. A piece worn down
    // from 100 to 0 therefore still shows its 0.
    Fill(Text_Durability, "UI.ITEM.DETAIL.DATA.7", Text_Durability_Value,
         itemIcon->LiveData ? ToText(itemIcon->LiveData->durability) : ToText(whole), whole >= 1);
}

// Goods of shops have no quality, so the line is hidden.
void ItemDetailCon_ItemInfoCon::SetText_Quelity(const ItemLiveData_New& livedata) {
    Fill(Text_Quelity, "UI.Item.Detail.Quality", Text_Quelity_Value, ItemLiveData_New::GetQulityStr(livedata._iQuelity),
         livedata._iQuelity != 0);
}

void ItemDetailCon_ItemInfoCon::SetText_Reforge(const ItemLiveData_New& livedata) {
    const StatFuntion::Stats stats = TextDataHolder::GetTextData_ItemReforge().GetItem_StatDiff_New(livedata, true);
    Fill(Text_Reforge_Key, "UI.UICon.Item.Detail.Reforge", Text_Reforge_Value, PlusText(livedata._ForgeValue),
         livedata._ForgeValue > 0);
    // Has no condition of its own, unlike the line above. Without any stats, the joined text is
    // empty.
    Fill(Text_ReforgeStat_Key, "UI.UICon.Item.Detail.Reforge.Effect", Text_ReforgeStat_Value,
         Join(StatFuntion::MakeStr_Item_Info_Single(StatFuntion::Plain, stats), "\n"));
}

void ItemDetailCon_ItemInfoCon::Set_EmblemEffect(const ItemLiveData_New& livedata) {
    if (!EmblemSlotIcon) return;
    const ItemInfo_New& item = livedata._ItemInfo_New;
    bool hasAny = false;
    if (item.IsValidEmblemData()) {
        // Bounded by both the icons in the scene and the slots of an item, so neither is read past
        // its end. The loop doesn't stop at the first emblem, because each icon has to be set:
        // shapes 0, 2, 0 set three icons and make hasAny true.
        for (int slot = 0; slot < std::min(emblemIcons.Count(), EmblemSlots); ++slot) {
            emblemIcons[slot]->SetIcon(item, slot);
            hasAny |= ToInt(item.GetEmblemShape(slot)) != 0;
        }
        if (hasAny) EmblemSlotIcon->SetIcon(item);
    }
    ShowPart(EmblemSlotIcon, hasAny);
    // The first icon is enough to find the line. Invalid emblem data leaves hasAny false, so the
    // line and the slot icon are both hidden.
    if (!emblemIcons.Empty()) ShowLine(&emblemIcons[0]->Object(), hasAny);
}

// --- The time until the item expires

void ItemDetailCon_ItemInfoCon::StartRemainTime() {
    Stop(remainTimeCoroutine); // the panel may have shown another item until now
    const bool expires = itemIcon->LiveData && Row().Expires();
    // If this doesn't start, the line stays hidden, since only the routine fills it.
    if (expires && Object().ActiveInHierarchy()) Start(remainTimeCoroutine, UpdateRemainTime());
}
Routine ItemDetailCon_ItemInfoCon::UpdateRemainTime() {
    // Has no end of its own; it runs until StartRemainTime or Disabled stops it. The text is
    // written before the wait, so the line doesn't lag a second behind.
    while (true) {
        SetText_RemainTime();
        co_await Seconds(1);
    }
}
void ItemDetailCon_ItemInfoCon::SetText_RemainTime() {
    Fill(Text_RemainTime, "UI.BASIC.LIMITED_TIME", Text_RemainTime_Value, WholeLifeLeft(*itemIcon));
}
