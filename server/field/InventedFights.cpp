// On servers for trying things out, the book of fights begins with some invented ones, so that it isn't empty.
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "server/Days.h"
#include "server/ForTrying.h"
#include "server/clans/Clan.h"
#include "server/field/FightBook.h"
#include "server/social/InventedPlayers.h"

namespace Server {

namespace {
// Whether something is true for an invented fight. Of each `ofEach` fights in a row, it is true for those listed in
// `those`.
constexpr bool HappensIn(int fight, int ofEach, std::initializer_list<int> those) {
    return std::ranges::count(those, fight % ofEach) > 0;
}
// Invented fights are too old for the rankings of a week, and leave the player's points as they are. How each of them
// went follows from its number, so it is the same for every player.
constexpr int InventedFights = 57;
// The older window only shows the first fights, and can't show those in which the player only helped.
constexpr bool HasOnlyHelped(int fight) {
    constexpr int FirstPage = 50;
    return fight > FirstPage;
}
constexpr bool HasWonFight(int fight) {
    return !HasOnlyHelped(fight) && HappensIn(fight, 10, {2, 5, 8});
}
constexpr int PointsOfFight(int fight) {
    return HasOnlyHelped(fight) ? 0 : HasWonFight(fight) ? FightBook::Won : FightBook::Lost;
}

KillingBookRecord_New InventedFight(int i, uint32_t now) {
    constexpr uint32_t Before = 15 * Days::Day;
    const bool onlyHelped = HasOnlyHelped(i);
    const bool fromAmbush = HappensIn(i, 4, {2});
    constexpr int Round = 7; // one fight of each round is with a peaceful player, with another one each time
    const bool isOfHunted = !HappensIn(i, Round, {3});
    const Contender other = isOfHunted ? HuntedPerson(i % HuntedPeople) : OtherPerson(FirstPeaceful + i / Round);
    const bool wasAnswered =
        HappensIn(i, 5, {4}) || (isOfHunted && !IsOnline(i % HuntedPeople)); // nobody can follow an offline player
    KillingBookRecord_New record;
    record._ui32DetailInfo = FightDetail::IsAnswered.Of(wasAnswered) | FightDetail::Job.Of(other.Job) |
                             FightDetail::Side.Of(SideOfClan(other.Clan)) |
                             FightDetail::HasKilled.Of(HasWonFight(i) || onlyHelped) |
                             FightDetail::OnlyHelped.Of(onlyHelped) | FightDetail::FromAmbush.Of(fromAmbush);
    constexpr uint32_t Between = 5 * Days::Hour;
    // up to four hours more, so that the fights aren't at regular times
    const uint32_t more = static_cast<uint32_t>(i * 47 % 240) * Days::Minute;
    record._ui32TimeStamp = now - Before - static_cast<uint32_t>(i + 1) * Between - more;
    record.m_TargetName = other.Name;
    record.m_TargetMunpaName = other.Clan;
    record._stTargetMunpaSimbolInfo = MarkOfInvented(other.Clan);
    record._i32Point = PointsOfFight(i);
    record._ui32Unique = other.Unique;
    return record;
}
} // namespace

// Only characters who have lived long enough for it get invented fights.
void AddInventedFights(const Hero& hero, FightBook& book, uint32_t now) {
    constexpr int HasLived = 20; // the level
    if (!ForTrying::IsGiven || book.HasInvented || hero.Level < HasLived) return;
    book.HasInvented = true;
    for (int i = 0; i < InventedFights && book.Records.Count() < Limits::Fights; ++i) {
        book.Records.Add(InventedFight(i, now));
        const int points = book.Records.Last()._i32Point;
        book.Kills += points > 0;
        book.Deaths += points < 0;
    }
}

} // namespace Server
