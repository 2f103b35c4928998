/*
 * Looks up numbers by name in a table that is fixed at compile time. Find serves layouts, through
 * a pointer that is set while the program starts, and Fill, which puts the numbers into texts in
 * place of marks such as "<=Allies>". Both take 0 to mean an unknown name, so a row whose value is
 * 0 can't be told from a missing one.
 */
#include "game/texts/NamedNumbers.h"

#include "art/RankLooks.h"
#include "engine/Log.h"
#include "engine/template/LayoutWords.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/ClassMask.h"
#include "protocol/Combat.h"
#include "protocol/FightRanks.h"
#include "protocol/GearKinds.h"
#include "protocol/Limits.h"
#include "protocol/Shops.h"
#include "protocol/SkillBars.h"
#include "protocol/World.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Shops.h"
#include "protocol/enums/SiegeSchedule.h"
#include "protocol/enums/World.h"
#include "tables/growth/OlderCollections.h"

namespace {
// The division drops any remainder, so a span shorter than one Minute gives 0, which Find's
// callers would take for an unknown name.
constexpr int MinutesOf(uint32_t seconds) {
    return static_cast<int>(seconds / SiegeHours::Minute);
}
// The best grade is the lord's.
constexpr int FactionGrades = static_cast<int>(PCCampGrade_2914K::Lord),
              FactionLordBonus = FactionGrades * Limits::FactionGradeBonus;

// The first half of a row is the exact word that texts and layouts write, so renaming one means
// changing them too. Find searches from the top: the order of rows doesn't matter, but of two rows
// with the same name the lower would be ignored. Some rows are derived, so that they follow their
// source: with TabletsToEvolve at 3, TabletsGivenUp would be 2.
constexpr std::pair<std::string_view, int> namedNumbers[] = {
    {"Allies", Limits::Allies},
    {"ArmoryLevels", Limits::ArmoryLevels},
    {"ArmyShares", ArmyShare::Most / ArmyShare::Step},
    {"BoughtAtOnce", Limits::BoughtAtOnce},
    {"ChasePrice", CP_VILLAIN_WARP::Price},
    {"ChatFilters", Limits::ChatFilters},
    {"ClanRanks", static_cast<int>(ClanRanks.size())},
    {"Classes", ClassCount},
    {"CloneRoles", CloneRole::Last},
    {"Clones", Limits::Clones},
    {"DeletedStay", Limits::DeletedStay},
    {"EmblemSlots", Limits::EmblemSlots},
    {"EnhancementSteps", Limits::EnhancementSteps},
    {"FactionGradeBonus", Limits::FactionGradeBonus},
    {"FactionGrades", FactionGrades},
    {"FactionLordBonus", FactionLordBonus},
    {"FightRanks", static_cast<int>(std::size(FightRanks))},
    {"GemColors", Limits::GemColors},
    {"GemPages", Limits::GemPages},
    {"GoodsAtOnce", ItemShopBuy::MostAtOnce},
    {"HoursBetweenClans", Limits::HoursBetweenClans},
    {"HoursOfCall", Limits::HoursOfCall},
    {"HoursOfIncense", Limits::HoursOfIncense},
    {"JarItems", Limits::JarItems},
    {"JarRanks", static_cast<int>(Limits::JarRanks.size())},
    {"JoinedElements", Limits::JoinedElements},
    {"JoinedPieces", Limits::JoinedPieces},
    {"JoinedTalismans", _TextData_BuJeogInfo::Joined},
    {"JoiningsOfElements", Limits::ElementsAtOnce / Limits::JoinedElements},
    {"KillsInNotes", Limits::KillsInNotes},
    {"KindsInBook", static_cast<int>(std::ranges::count(gearKinds, false, &GearKind::HasOnlyCashPlace))},
    {"KindsOfGroup", MostKindsOfGroup},
    {"KindsOfMoney", static_cast<int>(enum_AllGoodsType::Last)},
    {"LeastMarketPrice", Limits::MarketPrice[0]},
    {"LeastPassiveLevel", SkillBars::LeastPassiveLevel},
    {"LeastWorldMarketPrice", Limits::MarketPrice[1]},
    {"LevelOfVolunteers", Limits::LevelOfVolunteers},
    {"LostOfDeclaration", Limits::LostOfDeclaration},
    {"LowSteps", Limits::LowSteps},
    {"MainGuardians", Limits::MainGuardians},
    {"MarketFavorites", Limits::MarketFavorites},
    {"MeridianTabs", Limits::MeridianTabs},
    {"MinutesBetweenBossVisits", Limits::MinutesBetweenBossVisits},
    {"MinutesOfCastleBattle", MinutesOf(SiegeHours::BattleForCastle)},
    {"MinutesOfClanBattle", MinutesOf(SiegeHours::BattleOfClans)},
    {"MinutesOfPointBattle", MinutesOf(SiegeHours::BattleForPoint)},
    {"MinutesOfReset", Limits::MinutesOfReset},
    {"MinutesOfWarNotice", MinutesOf(SiegeHours::NoticeOfWar)},
    {"OptionDraws", Limits::OptionDraws},
    {"OtherGuardians", Limits::OtherGuardians},
    {"PaidResetsFrom", Limits::PaidResetsFrom},
    {"PartForCoins", CP_Restore::PartForCoins},
    {"PartyMembers", Limits::PartyMembers},
    {"PassiveSets", SkillBars::PassiveSets},
    {"PasswordLetters", Limits::PasswordLetters},
    {"PillsForGood", Limits::PillsForGood},
    {"PointsOfItem", Limits::PointsOfItem},
    {"PointsOfMeridian", Limits::PointsOfMeridian},
    {"Ranks", bestRank},
    {"Redraws", Limits::Redraws},
    {"ReforgingSteps", Limits::ReforgingSteps},
    {"RentDays", Limits::RentDays},
    {"RouletteBets", Limits::RouletteBets},
    {"SavedPlaces", CP_CASH_ITEM_WARP::MostPlaces},
    {"SecondsOfLastFight", static_cast<int>(SiegeHours::LastFight)},
    {"ShortestClanName", CP_Munpa_Make::ShortestName},
    {"SideQuests", Limits::SideQuests},
    {"SkillStonesFrom", Limits::SkillStonesFrom},
    {"SoulFireSteps", Limits::SoulFireSteps},
    {"SpiritStars", Limits::SpiritStars},
    {"TabletsGivenUp", Limits::TabletsToEvolve - 1},
    {"TabletsToEvolve", Limits::TabletsToEvolve},
    {"ThrowsOfItem", Limits::ThrowsOfItem},
    {"WeekMissions", Limits::WeekMissions},
    {"YutThrows", Limits::YutThrows},
};

// Exists for its initializer, which hands Find to the layouts during static initialization;
// without it they would get no lookup from here. The language sets no order for this between
// source files, so other static initializers can't count on its having run.
[[maybe_unused]] const bool servesLayouts = [] {
    LayoutWords::FindNumber = NamedNumbers::Find;
    return true;
}();
} // namespace

// The name must match in full, including upper and lower case. The search compares just the first
// half of each pair.
int NamedNumbers::Find(std::string_view name) {
    const auto* found = std::ranges::find(namedNumbers, name, &std::pair<std::string_view, int>::first);
    return found == std::end(namedNumbers) ? 0 : found->second;
}

// Works on its own copy of the text. If HoursBetweenClans were 24, "<=HoursBetweenClans>시간" would
// have its mark at 0, the name from 2 and the bracket at 19, so 20 characters give way to "24".
std::string NamedNumbers::Fill(std::string text) {
    constexpr std::string_view Mark = "<=";
    // The search goes on one character later, not at the same place: an unknown name leaves its
    // mark in the text, which would otherwise be found again without end.
    for (size_t at = text.find(Mark); at != text.npos; at = text.find(Mark, at + 1)) {
        const size_t begin = at + Mark.size(), end = text.find('>', begin);
        // With no bracket in the rest of the text, later marks can't be closed either, so the loop
        // ends and the rest stays as it is.
        if (end == text.npos) break;
        // Everything up to the bracket counts as the name, spaces too: "<= Allies>" is unknown.
        const std::string name = text.substr(begin, end - begin);
        // An unknown name stays visible in the text and is logged. Since the search then continues
        // inside it, "<=A <=Allies>" still gets its second mark filled.
        if (const int number = Find(name))
            text.replace(at, end + 1 - at, Amount(number));
        else
            Log::Error("A text names an unknown number: {}", name);
    }
    return text;
}
