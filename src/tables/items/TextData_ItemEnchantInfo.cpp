/*
 * Reads what tries to enhance an item cost and can bring, and answers questions about single
 * steps. Rows lie in nested dictionaries by group, rank and step to reach, and a lookup that fails
 * at one of these levels ends in null or 0. Prices, charms and chances are taken through Terms(),
 * not from the raw fields, so that the answers follow the rules in force. Only the step after a
 * reset comes straight from the row.
 */
#include "tables/items/TextData_ItemEnchantInfo.h"

#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/ResultCodes.h"
#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_ItemEnchantInfo& TextDataHolder::GetTextData_ItemEnchantInfo() {
    return Held<TextData_ItemEnchantInfo>();
}
static const TableResource itemEnchantInfo("Harvolen_ItemEnchantInfo", TextDataHolder::GetTextData_ItemEnchantInfo,
                                           &TextData_ItemEnchantInfo::ReadTextData_New);

// Null if the item table lacks the index; the callers below check for that.
static const _TextData_ItemInfo_New* KindOf(const ItemLiveData_New& item) {
    return TextDataHolder::GetTextData_ItemInfo().Find(item.index);
}

// Only gathers the raw numbers of the row; TermsOf decides what becomes of them. Code that shows
// or compares prices or chances has to come through here to agree with the rest.
EnhancingTerms _TextData_ItemEnchantInfo_New::Terms(bool isProtected) const {
    return TermsOf({.OfTable = {.Coins = iEnchant_Cost,
                                .Charms = iEnchant_ProtectCnt,
                                .Chances = {.Rises = iEnchant_Per_Up,
                                            .RisesMore = iEnchant_Per_Perfect,
                                            .Kept = iEnchant_Per_Keep,
                                            .Lowered = iEnchant_Per_Fail,
                                            .Reset = iEnchant_Per_Zero,
                                            .Broken = iEnchant_Per_Distruction,
                                            .Damaged = iEnchant_Per_Wound}},
                    .IsProtected = isProtected});
}

bool TextData_ItemEnchantInfo::ReadTextData_New(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // The twelve fields of the first Read fill columns 0 to 11, so Announced follows at 12 and
        // Charms at 13.
        enum Column { Announced = 12, Charms };
        auto* step = NewRow<Row>();
        row.Read(0, step->iEnchant_ItemGrop, step->iEnchant_Upgrade, step->iEnchant_Rank, step->iEnchant_Cost,
                 step->iEnchant_Per_Up, step->iEnchant_Per_Perfect, step->iEnchant_Per_Keep, step->iEnchant_Per_Fail,
                 step->iEnchant_Per_Zero, step->iEnchant_Per_Distruction, step->iEnchant_Per_Wound,
                 step->iEnchant_Reset_Level);
        step->iEnchant_Broadcast = row[Announced].Int() != 0;
        row.Read(Charms, step->iEnchant_ProtectCnt);
        int group = step->iEnchant_ItemGrop, rank = step->iEnchant_Rank, to = step->iEnchant_Upgrade;
        // The key names the rank before the step, although the row has them the other way round:
        // group 1, rank 4, step 7 looks for "EnchantDesc.1.4.7".
        if (const std::string* words =
                Localization::Find(fmt::format("TextData.ItemEnchantInfo.EnchantDesc.{}.{}.{}", group, rank, to)))
            step->StrUpgradeMsg = ReplaceAll(*words, "|", "\n");
        // Keeps the first step met in the table, not the lowest, so the rows of a group and rank
        // must come in rising steps. With chances of 0 at step 6, 500 at 7 and 900 at 8, it notes
        // 7. A group without such a risk gets no entry at all.
        auto noteFirst = [&](Dictionary<int, Dictionary<int, int>>& firsts, int chance) {
            if (chance > 0 && !firsts.Ensure(group).Contains(rank)) firsts[group].Add(rank, to);
        };
        // Called without protection, so the noted steps are those at which an item without charms
        // is at risk.
        const EnhancingChances chances = step->Terms().Chances;
        noteFirst(m_dicTextData_ItemEnchantBreak, chances.Broken);
        noteFirst(m_dicTextData_ItemEnchantWound, chances.Damaged);
        auto& steps = m_dicTextData_ItemEnchantInfo_New.Ensure(group).Ensure(rank);
        // The first row for a step stays; a repeated one is ignored.
        if (!steps.Contains(to)) steps.Add(to, step);
    });
}

auto TextData_ItemEnchantInfo::Find(int group, int rank, int step) const -> const Row* {
    const auto* ranks = m_dicTextData_ItemEnchantInfo_New.Find(group);
    const auto* steps = ranks ? ranks->Find(rank) : nullptr;
    return steps ? steps->Get(step) : nullptr;
}
auto TextData_ItemEnchantInfo::GetTextData(int MaterialItemIndex, int ItemRank, int TryUpgradeValue) const
    -> const Row* {
    const auto* material = TextDataHolder::GetTextData_ItemInfo().Find(MaterialItemIndex);
    // The special index of the material is the group by which the rows are filed.
    return material ? Find(material->iSpecialIndex, ItemRank, TryUpgradeValue) : nullptr;
}
int TextData_ItemEnchantInfo::GetProtectCnt(int MaterialItemIndex, const ItemLiveData_New& item,
                                            int TryUpgradeValue) const {
    const auto* kind = KindOf(item);
    const Row* row = kind ? GetTextData(MaterialItemIndex, kind->iItem_ItemRank, TryUpgradeValue) : nullptr;
    // 0 can mean that no charms are needed or that there is no such row.
    return row ? row->Terms().Charms : 0;
}
// Goes through all steps of the group and rank and keeps the last one that is certain, so it
// relies on getting them in rising order. If steps 1 to 3 are certain and later ones aren't, the
// answer is 3.
int TextData_ItemEnchantInfo::GetSafeStep(int iEnchantGroup, const ItemLiveData_New& item) const {
    const auto* kind = KindOf(item);
    const int iItemRank = kind ? kind->iItem_ItemRank : 0;
    const auto* ranks = kind ? m_dicTextData_ItemEnchantInfo_New.Find(iEnchantGroup) : nullptr;
    const auto* steps = ranks ? ranks->Find(iItemRank) : nullptr;
    int safe = 0;
    if (steps)
        for (const auto& [step, row] : *steps)
            if (row->Terms().Chances.Success() >= EnhancingChances::Certain) safe = step;
    return safe;
}
int TextData_ItemEnchantInfo::GetEnchantFailResetStep(const ItemLiveData_New& liveData, int iEnchantGroup,
                                                      int iType) const {
    const auto* item = KindOf(liveData);
    if (!item) return 0;
    // The item must still have the step from before the try: both the step below and the row of
    // the try are counted from it. Ask before the result is written into the item.
    int now = liveData.reinforcement;
    switch (iType) {
    case ENUM_ALL_ERROR_ENCHANT_FAIL: return now;
    // An item at step 0 stays there.
    case ENUM_ALL_ERROR_ENCHANT_DOWN: return std::max(now - 1, 0);
    case ENUM_ALL_ERROR_ENCHANT_RESET:
    case ENUM_ALL_ERROR_ENCHANT_PROTECT_DESTROY:
    case ENUM_ALL_ERROR_ENCHANT_DAMAGE: {
        // Rows are filed by the step to reach, so a failed try at +7 is found under step 8.
        const Row* row = Find(iEnchantGroup, item->iItem_ItemRank, now + 1);
        return row ? row->iEnchant_Reset_Level : 0;
    }
    // Other codes give 0, which looks the same as a reset to the start; pass only codes of failed
    // tries.
    default: return 0;
    }
}
