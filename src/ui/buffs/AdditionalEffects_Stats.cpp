// Lasting effects of the clan, of events, books and collections.
#include "ui/buffs/EffectSources.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/records/ClanBuffs.h"
#include "game/records/EventRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/EventValues.h"
#include "protocol/enums/EventActions.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_RecordPiece.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "tables/growth/SpiritSets.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/books/ItemSujib.h"
#include "ui/books/StatSums.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/clans/Armories.h"
#include "ui/stones/UICon_Gem.h"

namespace AdditionalEffects {

// Joins two sources: the clan's buffs, each with the row for its level, and the stats that the
// other buff table reports as in force.
Totals OfClan() {
    Totals totals;
    const auto& table = TextDataHolder::GetTextData_MunpaNormalBuffInfo().m_dicTextData_MunpaSpecialBuffInfo;
    for (const auto& [index, buff] : Game().dicMunpaBuff) {
        const auto* levels = table.Find(buff->iIndex);
        // A buff or level that the table doesn't know adds nothing.
        const _TextData_MunpaSpecialBuffInfo* row = levels ? levels->Get(buff->i32BuffLevel) : nullptr;
        if (row && IsClanBuffOn(*buff)) Add(totals, row->iMunpaBuff_Effect, row->iMunpaBuff_Var);
    }
    // These stats don't pass IsClanBuffOn. They can therefore put the clan's effects in the window
    // while no clan buff lights the dots.
    for (const BangPaBuff_Stat& stat : TextDataHolder::GetTextData_BangpaBuffInfo().InForce())
        Add(totals, stat.iStat, stat.iValue);
    return totals;
}

std::string DescribeToday() {
    // Text keys by kind of bonus. A new kind needs an entry here, or its line stays empty.
    static const std::map<int, const char*> names{{TodaysBonus::Exp, "UI.Buff.Tap.Effect.64"},
                                                  {TodaysBonus::Money, "UI.Buff.Tap.Effect.65"},
                                                  {TodaysBonus::DropItem, "UI.Buff.Tap.Effect.107"},
                                                  {TodaysBonus::BossDropCount, "UI.Buff.Tap.Effect.105"},
                                                  {TodaysBonus::DropCount, "UI.Buff.Tap.Effect.106"}};
    Totals sums; // by the kind of bonus
    // Bonuses of the same kind that hold at this hour become one line: 50 and 30 give 80. As the
    // hour decides, the text can change while the list of events stays the same.
    for (const std::shared_ptr<EventData_1>& event : Game().list_Event_Buff)
        if (const BonusOfToday bonus{*event}; HoldsNow(bonus)) Add(sums, bonus.Kind, bonus.Amount);
    std::string text;
    for (const auto& [kind, sum] : sums) {
        const auto name = names.find(kind);
        const std::string line = name == names.end() ? "" : Words(name->second);
        // A text may have either placeholder: %f gets the sum as a percentage, %d the plain
        // number. Replacing one that the text doesn't have changes nothing.
        text += ReplaceAll(ReplaceAll(line, "%f", PercentText(sum, "F2")), "%d", std::to_string(sum)) + "\n";
    }
    return text;
}

// Nothing is added up here: the sum is kept with the table and has to be up to date before this is
// called.
Totals OfItemBook() {
    return TextDataHolder::GetTextData_ItemDogam().dic_DogamAbilitys;
}

// The window lists this kind by listSuJibAttain, while the sum comes from ItemSujib for the
// present local time. The two are worked out separately.
Totals OfItemCollections() {
    return ItemSujib::StatsOfCompleteSets(Game().LocalNow());
}

// Shared by both kinds of spirits. An index without a set is skipped; one that stood in the list
// twice would count twice.
static Totals OfCollections(const List<int>& complete, const SpiritSets& sets) {
    Totals totals;
    for (int index : complete)
        if (const SpiritSet* set = sets.Rows.Get(index))
            for (const auto& [stat, value] : set->Stats) Add(totals, stat, value);
    return totals;
}

Totals OfTransformCollections() {
    return OfCollections(Game().listTransform_SuJibAttain, TextDataHolder::GetTextData_TransformCollectionInfo());
}
Totals OfGuardianCollections() {
    return OfCollections(Game().listSinSu_SuJibAttain, TextDataHolder::GetTextData_SinSuCollectionInfo());
}

// Gems come as finished text and not as sums, so lastingEffects calls this for its test as well
// and lists the kind if the text isn't empty.
std::string DescribeGems() {
    return UICon_Gem::GetEquipStatStr(true, true);
}

// HasClanArmory only asks whether an armory is opened, so the kind can be listed with no stats at
// all. The text for "none" then fills the place.
std::string DescribeClanArmory() {
    const Totals totals = Armories::SumUp();
    return totals.Empty() ? Words("UI.Tap.Buff.None") : StatSumLines(totals);
}

// Values of 0 are left out, so that they don't make lines of their own.
Totals OfRecords() {
    Totals totals;
    for (const auto& [record, stats] : TextDataHolder::GetTextData_RecordPieceInfo().dic_RecordAbilitys)
        for (const auto& [stat, value] : stats)
            if (value != 0) Add(totals, stat, value);
    return totals;
}
// Isn't part of lastingEffects, so neither Active nor Describe gives this text.
std::string DescribeEightStones() {
    const TextData_EightStoneInfo& stones = TextDataHolder::GetTextData_EightStoneInfo();
    return StatSumLines(stones.GetStat(stones.Get_CurUsed_EightStorn_Index()));
}

} // namespace AdditionalEffects
