// The guests of the week, the letters that tell their story from evening to evening (world/lanterns.txt), and who
// follows the light of their lanterns.
#include "server/events/GuestsOfDay.h"

#include "protocol/LevelPay.h"
#include "protocol/WeekGuests.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/Shops.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/growth/Pieces.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
struct GuestOfToday {
    static constexpr Lasts Kept = Lasts::Today;
    bool IsFelled = false;
    bool IsNext = false; // the last visitor of a ground was to be him, so the next one isn't
};
struct Lanterns {
    int Had = 0;            // all that guests have left him
    int Led = 0;            // followers whom they have led to him
    bool HasNews = false;   // the last one is still to be told of
    bool IsAwaited = false; // he has had the letter about the guests
};

void TellStory(GameServer& server, Player& player, int lantern) {
    const Table::Row* chapter = server.world.OwnTable("lanterns").Find({{"lantern", lantern}});
    if (!chapter) return; // it has been told
    Letter note{static_cast<uint32_t>(player.NextItem++), chapter->Text("from"), chapter->Text("title"),
                chapter->Text("text"), server.Clock() + Letter::Kept};
    player.Self->Notes.Add(note);
    TellBadge(player.Link, BadgeNews::NewNote);
}
// It sits there with the last one.
void BringFollower(GameServer& server, Session& session, int turn) {
    using WeekGuests::Followers;
    const int follower = Followers[turn % static_cast<int>(std::size(Followers))];
    TellOne(session, NoticeLook::Celebration, "초롱 불빛을 따라 누군가 찾아왔습니다!");
    ShowGift(session, GachaType::SUHO, follower);
    KeepPiece(server, session, GachaType::SUHO, follower);
}
void TellOfLanterns(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    Lanterns& own = player.Self->Of<Lanterns>();
    const bool hasNews = std::exchange(own.HasNews, false);
    if (hasNews) TellStory(server, player, ++own.Had);
    // Asked each second: a lantern that found no room in the bag comes later, by mail.
    if (Spend(player, WeekGuests::Lantern, WeekGuests::Lanterns)) return BringFollower(server, session, own.Led++);
    if (hasNews)
        TellOne(session, NoticeLook::Good,
                fmt::format("이레 초롱 {} / {} · 내일은 다른 손님이 옵니다.",
                            CountFree(*player.Self, WeekGuests::Lantern), WeekGuests::Lanterns));
}
const EachSecond lanternNews(TellOfLanterns);
// A guest, who is as strong as those who are hunted there, leaves a lantern only to who still learns from them.
bool HasOutgrown(const Player& player, const NpcKind& prey) {
    return LearnedFrom(prey.Level, player.Self->Level) < 100;
}
const EachRise invitation([](GameServer& server, Player& player) {
    if (player.Self->Level < WeekGuests::FirstLevel) return;
    if (!std::exchange(player.Self->Of<Lanterns>().IsAwaited, true)) TellStory(server, player, 0);
});
} // namespace

// Today's guest is still to be felled, on the ground of that prey.
static bool CanMeetGuest(const Player& player, const NpcKind& prey) {
    return player.Self->Level >= WeekGuests::FirstLevel && !player.Self->Of<GuestOfToday>().IsFelled &&
           !HasOutgrown(player, prey);
}
int TakeTurnOfGuest(const Player& player, const NpcKind& prey) {
    if (!CanMeetGuest(player, prey)) return 0;
    bool& isNext = player.Self->Of<GuestOfToday>().IsNext;
    isNext = !isNext; // every other visitor
    return isNext ? WeekGuests::On(player.Clock()) : 0;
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
