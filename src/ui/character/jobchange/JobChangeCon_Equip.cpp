#include "ui/character/jobchange/JobChangeCon_Equip.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/jobchange/UICon_Confirm_JobChange_OptionTrade.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/stones/EmblemIcon.h"

COMPONENT(JobChangeCon_Equip, JobChangeCon_Lists, FIELDS(UICon_OptionTrade), ACTIONS())
COMPONENT(ListItem_JobChange_Equip, Component,
          FIELDS(checkMark, uniqueEffectCheck, Obj_Select, uniqueEffectButton, itemIcon, itemNameRect, itemName,
                 EmblemSlotIcon),
          ACTIONS(OnClickCheckBox, OnClickUniqueEffectChange))

static const _TextData_ChangeJob* EquipmentRow(int item) {
    return TextDataHolder::GetTextData_ChangeJobInfo().m_dicEquip.Get(item);
}

static std::string ColouredName(const ItemLiveData_New& item) {
    const auto& row = *TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New[item.index];
    return TextColours::RichTextColor(TextColours::Get_enum_TextColor_Rank(row.iItem_ItemRank),
                                      row.GetName(item.boundType));
}

void JobChangeCon_Equip::Init(const Ref<UICon_JobChange>& newOwner) {
    using enum ItemEquipPos_New;
    JobChangeCon::Init(newOwner);
    MakeSubtabs({{"무기", Keys({ITEM_POS_WEAPON, ITEM_POS_SUB_WEAPON})},
                 {"방어구", Keys({ITEM_POS_CAP, ITEM_POS_TOP, ITEM_POS_BOTTOM, ITEM_POS_SHOES, ITEM_POS_SHOULDER,
                                  ITEM_POS_GLOVE})},
                 {"장신구", Keys({ITEM_POS_NECKLACE, ITEM_POS_NOMAL_BRACELET, ITEM_POS_CASH_BRACELET,
                                  ITEM_POS_NOMAL_RING, ITEM_POS_CASH_RING, ITEM_POS_NORIGAE, ITEM_POS_PALTOSHI})}},
                [](int place) { return GameMain::GetTranslationFile("ITEM.EQUIP.POS." + ToText(place)); });
    List<ChoiceRef> found;
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (const ChoiceRef choice = Convert(item)) found.Add(choice);
    SetChoices(std::move(found));
}

auto JobChangeCon_Equip::Convert(const EquipData::Item& item) const -> ChoiceRef {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
    if (!row) {
        Log::Error("ItemInfo 문서에 없는 아이템 인덱스: {}", item->index);
        return nullptr;
    }
    if (!Game().CheckJobBit_New(row->iItem_Job) || !row->IsEquipment() ||
        row->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_BELT))
        return nullptr;
    const _TextData_ChangeJob* change = EquipmentRow(item->index);
    if (!change) {
        const bool isKnown = item->index == 90904 || item->index == 90909; // they serve everybody
        if (!isKnown) Log::Error("JobChange 문서에 없는 아이템 인덱스: {}", item->index);
        return nullptr;
    }
    const int subtab = subtabKeys.IndexOf(row->iItem_EquipLoc);
    const int changed = change->ChangeList.at(static_cast<size_t>(ToInt(owner->TargetJob) - 1));
    if (subtab < 0 || changed == 0 || changed == item->index) return nullptr;
    const auto choice = std::make_shared<EquipData>(item, changed, owner);
    choice->subtab = subtab;
    return choice;
}

bool JobChangeCon_Equip::LeavesWeapon() const {
    const auto serves = [this](int item) {
        const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
        return row && row->IsEquipment() && row->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_WEAPON) &&
               !row->IsAboveOwnLevel() && Game().CheckJobBit_New(row->iItem_Job, owner->TargetJob);
    };
    Dictionary<uint64_t, int> changed;
    for (const ChoiceRef& choice : Chosen()) changed.Set(choice->liveData_New->unique, choice->changedLiveData->index);
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (serves(changed.Get(unique, item->index))) return true;
    return false;
}

void JobChangeCon_Equip::ShowRow(ListItem_JobChange_Equip& row, const ChoiceRef& choice, bool isCurTab) {
    row.Init(this, choice, choice->changeConfirmed, isCurTab);
}
void JobChangeCon_Equip::ShowInSummary(ItemIcon_New& icon, const EquipData& choice, bool isChanged) {
    const EquipData::Item& item = isChanged ? choice.changedLiveData : choice.liveData_New;
    icon.SetItemIcon(item, enum_ItemIcon_Type::SomeThing);
    icon.HideWearMarks();
    WriteNameBelow(icon, ColouredName(*item));
}
void JobChangeCon_Equip::OnClickUniqueEffectChange(const ChoiceRef& equipData) {
    UICon_OptionTrade->Open(this, equipData);
}

void JobChangeCon_Equip::AddCosts() {
    for (const ChoiceRef& choice : Chosen()) {
        const _TextData_ChangeJob& row = *EquipmentRow(choice->liveData_New->index);
        AddItemDict(row.iCostItem, choice->liveData_New->boundType ? row.iBoundValue : row.iNonBoundValue);
        if (!choice->IsUniqueEffectChanged()) continue;
        const EquipData::Cost options = choice->GetUniqueEffectChangeCost(choice->uniqueEffectStates);
        AddItemDict(options.costItemIdx, options.costItemValue);
    }
}

void JobChangeCon_Equip::ModifyPacket(CP_CHANGE_JOB& packet) {
    int place = 0;
    for (const ChoiceRef& choice : Chosen()) {
        if (!packet._stItemList.Has(place)) return;
        stChangeItem& record = packet._stItemList[place++];
        record._i64OriginUnique = static_cast<int64_t>(choice->liveData_New->unique);
        record._i32OriginIndex = choice->liveData_New->index;
        record._i32ChangeIndex = choice->changedLiveData->index;
        const auto before = EquipData::OptionsOf(*choice->liveData_New);
        const auto after = EquipData::OptionsOf(*choice->changedLiveData);
        for (size_t i = 0; i < before.size(); ++i) {
            record._i32OriginIdentifyList[static_cast<int64_t>(i)] = before[i];
            record._i32ChangeIdentifyList[static_cast<int64_t>(i)] = after[i];
        }
    }
}

// --- A piece in one of the lists

static bool IsWorn(const EquipData& data) {
    const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_;
    return screen && screen->IsEquiped(data.liveData_New->unique, true);
}

void ListItem_JobChange_Equip::Init(const Ref<JobChangeCon_Equip>& stage, const Data& shown, bool isChanged,
                                    bool isCurTab) {
    owner = stage;
    equipData = shown;
    const EquipData::Item& item = isChanged ? equipData->changedLiveData : equipData->liveData_New;
    const bool isWorn = IsWorn(*equipData);
    ShowPart(checkMark, equipData->isChecked);
    itemIcon->SetItemIcon(item, enum_ItemIcon_Type::SomeThing);
    itemIcon->HideWearMarks();
    ShowPart(itemIcon->Image_Equip, isWorn);

    constexpr float RoomForButton = 170;
    const bool hasChoice = !isChanged && equipData->canChangeUniqueEffect;
    itemNameRect->SetOffsetMax({hasChoice ? -RoomForButton : 0, itemNameRect->OffsetMax().Y});
    ShowPart(uniqueEffectButton, hasChoice && !isWorn);
    ShowPart(uniqueEffectCheck, equipData->IsUniqueEffectChanged());
    ShowPart(Obj_Select, isCurTab);

    const std::string before = isChanged ? ColouredName(*equipData->liveData_New) + " → " : "";
    std::string name = before + ColouredName(*item);
    if (isChanged && equipData->IsUniqueEffectChanged())
        name += "\n" + GameMain::GetTranslationFile("UI.JOBCHANGE.IS_UNIQUE_EFFECT_CHANGED");
    itemName->SetText(name);
    Set_EmblemEffect(*item);
}
void ListItem_JobChange_Equip::Set_EmblemEffect(const ItemLiveData_New& liveData) {
    if (!EmblemSlotIcon) return;
    const ItemInfo_New& record = liveData._ItemInfo_New;
    const bool hasEmblems = record.IsValidEmblemData() && record.AnyEmblemOpened();
    if (hasEmblems) EmblemSlotIcon->SetIcon(record);
    ShowPart(EmblemSlotIcon, hasEmblems);
}

bool ListItem_JobChange_Equip::RefuseWorn(const char* key) const {
    const bool isWorn = IsWorn(*equipData);
    if (isWorn) ToastWords(key);
    return isWorn;
}
void ListItem_JobChange_Equip::OnClickCheckBox() {
    if (RefuseWorn("ListItem_JobChange_Equip.OnClickCheckBox.64.60")) return;
    equipData->isChecked = !equipData->isChecked;
    ShowPart(checkMark, equipData->isChecked);
    owner->OnClickCheckBox();
}
void ListItem_JobChange_Equip::OnClickUniqueEffectChange() {
    if (!RefuseWorn("ListItem_JobChange_Equip.OnClickUniqueEffectChange.53.60"))
        owner->OnClickUniqueEffectChange(equipData);
}
