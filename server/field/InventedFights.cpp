// On servers for trying things out, the book of fights begins with some invented ones, so that it isn't empty.
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "server/Days.h"
#include "server/ForTrying.h"
#include "server/clans/Clan.h"
#include "server/field/FightBook.h"
#include "server/social/InventedPlayers.h"

namespace Server {

// Invented fights are too old for the rankings of a week, and leave the player's points as they are. They have a bit of
// everything that the book's windows show, on two pages; the older window shows only the first one.
static constexpr int InventedFights = 57, FirstPage = 50;

static KillingBookRecord_New InventedFight(int i, uint32_t now) {
    constexpr uint32_t Before = 15 * Days::Day, Between = 5 * Days::Hour;
    const bool onlyHelped = i >= FirstPage, hasWon = !onlyHelped && i % 3 == 2; // the older window shows no helpers
    const bool isOfPeaceful = i % 7 == 3;
    constexpr int FirstPeaceful = 4; // the people before him lead clans
    const Contender other = isOfPeaceful ? OtherPerson(FirstPeaceful + i / 7) : HuntedPerson(i % HuntedPeople);
    KillingBookRecord_New record;
    record._ui32DetailInfo = FightDetail::IsAnswered.Of(i % 3 == 1) | FightDetail::Job.Of(other.Job) |
                             FightDetail::Side.Of(SideOfClan(other.Clan)) |
                             FightDetail::HasKilled.Of(hasWon || onlyHelped) | FightDetail::OnlyHelped.Of(onlyHelped) |
                             FightDetail::FromAmbush.Of(i % 4 == 2);
    record._ui32TimeStamp = now - Before - static_cast<uint32_t>(i + 1) * Between;
    record.m_TargetName = other.Name;
    record.m_TargetMunpaName = other.Clan;
    record._stTargetMunpaSimbolInfo = MarkOfInvented(other.Clan);
    record._i32Point = onlyHelped ? 0 : hasWon ? FightBook::Won : FightBook::Lost;
    record._ui32Unique = other.Unique;
    return record;
}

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
