// The guests of the week, who come to hunting grounds. They leave lanterns, whose light leads somebody to the player,
// and letters tell their story from day to day (world/lanterns.txt).
#include "server/events/GuestsOfDay.h"

#include "protocol/WeekGuests.h"
#include "server/Feature.h"
#include "server/HuntingPay.h"
#include "server/Table.h"
#include "server/growth/Pieces.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
struct GuestOfToday {
    static constexpr Lasts Kept = Lasts::Today;
    bool IsFelled = false;
    bool WasLast = false; // the last visitor of a ground was the guest, so the next one isn't
};
struct Lanterns {
    int Had = 0;            // how many lanterns he has got so far
    int Led = 0;            // how many followers have come to him
    bool HasNews = false;   // he has just got a lantern, and hasn't been told so
    bool IsAwaited = false; // he was sent the letter that announces the guests
};

void TellStory(GameServer& server, Player& player, int lantern) {
    const Table::Row* chapter = server.world.OwnTable("lanterns").Find({{"lantern", lantern}});
    if (!chapter) return; // the story has no more chapters
    WriteNote(player, chapter->Text("from"), chapter->Text("title"), chapter->Text("text"));
}
// Somebody has followed the light of the lanterns, and stays with the player as a guardian.
void BringFollower(GameServer& server, Session& session, int turn) {
    using WeekGuests::Followers;
    const int follower = Followers[turn % static_cast<int>(std::size(Followers))];
    TellOne(session, NoticeLook::Celebration, "초롱 불빛을 따라 누군가 찾아왔습니다!");
    ShowGift(session, PieceKind::Guardians, follower);
    TakeDrawn(server, session, PieceKind::Guardians, follower);
}
void TellOfLanterns(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    Lanterns& own = player.Self->Of<Lanterns>();
    const bool hasNews = std::exchange(own.HasNews, false);
    if (hasNews) TellStory(server, player, ++own.Had);
    // This is tried each second, since a lantern may also come later by mail, when the bag was full.
    if (Spend(player, WeekGuests::Lantern, WeekGuests::Lanterns)) return BringFollower(server, session, own.Led++);
    if (hasNews)
        TellOne(session, NoticeLook::Good,
                fmt::format("이레 초롱 {} / {} · 내일은 다른 손님이 옵니다.",
                            CountFree(*player.Self, WeekGuests::Lantern), WeekGuests::Lanterns));
}
const EachSecond lanternNews(TellOfLanterns);
// A guest is as strong as the monsters of the ground. He leaves no lantern to players whose level is so high that these
// bring them less experience.
bool HasOutgrown(const Player& player, const NpcKind& prey) {
    return LearnedFrom(prey.Level, player.Self->Level) < 100;
}
const EachRise invitation([](GameServer& server, Player& player) {
    if (player.Self->Level < WeekGuests::FirstLevel) return;
    if (!std::exchange(player.Self->Of<Lanterns>().IsAwaited, true)) TellStory(server, player, 0);
});
} // namespace

// Whether today's guest can come to him on this ground and hasn't been defeated yet.
static bool CanMeetGuest(const Player& player, const NpcKind& prey) {
    return player.Self->Level >= WeekGuests::FirstLevel && !player.Self->Of<GuestOfToday>().IsFelled &&
           !HasOutgrown(player, prey);
}
int TakeTurnOfGuest(const Player& player, const NpcKind& prey) {
    if (!CanMeetGuest(player, prey)) return 0;
    bool& wasLast = player.Self->Of<GuestOfToday>().WasLast;
    wasLast = !wasLast; // only every other visitor is the guest
    return wasLast ? WeekGuests::On(player.Clock()) : 0;
}
bool IsGuestNext(const Player& player, const NpcKind& prey) {
    return CanMeetGuest(player, prey) && !player.Self->Of<GuestOfToday>().WasLast;
}

bool IsGuestToFell(const Player& player, const NpcKind& visitor) {
    return visitor.Index == WeekGuests::On(player.Clock()) && CanMeetGuest(player, visitor);
}

void FellVisitor(Player& player, const World& world, const NpcKind& visitor) {
    const bool isOfWeek = std::ranges::find(WeekGuests::Each, visitor.Index) != std::end(WeekGuests::Each);
    GuestOfToday& own = player.Self->Of<GuestOfToday>();
    if (!isOfWeek || own.IsFelled || player.Self->Level < WeekGuests::FirstLevel) return;
    if (HasOutgrown(player, visitor))
        return TellOne(player.Link, NoticeLook::Bad, "이미 쉬워진 사냥터라서 손님이 초롱을 남기지 않았습니다.");
    own.IsFelled = true;
    HandItem(player, world.Items.at(WeekGuests::Lantern), 1);
    player.Self->Of<Lanterns>().HasNews = true;
}

} // namespace Server
