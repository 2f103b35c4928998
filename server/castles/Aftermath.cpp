// What a war for the castle brings its winners later. The next morning each gets a letter from the master of the clan
// for which he fought. For three mornings he gets a share of what the castle takes, a larger one while that clan still
// has it.
#include "protocol/enums/Interface.h"
#include "server/HuntingPay.h"
#include "server/Mornings.h"
#include "server/castles/Siege.h"
#include "server/castles/War.h"
#include "server/castles/WarReport.h"
#include "server/clans/Clan.h"

namespace Server {

namespace {
constexpr int Mornings = 3;

struct Victory {
    ClanBanner Clan{}; // for which he has won; None: no share is ahead
    uint32_t Day = 0;  // the next share comes after this day
    int Shares = 0;    // how many he has got
    int Felled = 0;
};

void WriteToWinner(const GameServer& server, Player& player, const Victory& victory, bool isHeld) {
    const auto clan = ClanWith(server, victory.Clan);
    const Invented::Clan* invented = InventedClan(victory.Clan);
    if (!clan && !invented) return; // it was dissolved meanwhile
    const std::string name = NameOfClan(server, victory.Clan);
    const std::string master = clan ? clan->Master().Name : invented->Master;
    const std::string& own = player.Self->Name;
    std::string text = fmt::format("{}님께.\n\n{}의 승리로 끝난 공성전 이야기로 온 마을이 떠들썩합니다.", own, name);
    if (victory.Felled > 0)
        text += fmt::format(" 적 {}명을 쓰러뜨린 {}님의 이름도 빠지지 않습니다.", victory.Felled, own);
    text += isHeld ? "\n\n성은 지금도 우리가 지키고 있습니다."
                   : fmt::format("\n\n그사이 성은 {} 쪽으로 넘어갔습니다. 되찾으러 갈 때 다시 함께해 주십시오.",
                                 OwnerOn(server, player.Self->Channel).Name);
    text += fmt::format("\n{}일 동안 아침마다 성에서 거둔 세금의 몫을 우편으로 보냅니다.", Mornings);
    WriteNote(player, master, "성에서 온 편지", text);
}
void ShareWithWinner(GameServer& server, Session& session) {
    constexpr int MinutesOfShare = 10, Incense = 2072; // incense makes a good hour of hunting
    Player& player = *session.Playing;
    Victory& victory = player.Self->Of<Victory>();
    const uint32_t today = Days::OfPlayers(server.Clock());
    if (victory.Clan == ClanBanner::None || today <= victory.Day) return;
    const bool isHeld = OwnerOn(server, player.Self->Channel).Banner == victory.Clan; // that clan still has the castle
    if (victory.Shares == 0) WriteToWinner(server, player, victory, isHeld);
    const int64_t coins = CoinsOfHunting(player.Self->Level, isHeld ? 2 * MinutesOfShare : MinutesOfShare);
    SendMail(player, MailFrom::Castle, "성에서 거둔 세금의 몫입니다.",
             {Gift::Money(enum_CoinType::Coin, coins), Gift::Things(Incense, 1)});
    victory.Day = today;
    ++victory.Shares;
    if (victory.Shares == Mornings) victory = {};
}
const DailyGreeting shares(ShareWithWinner);
} // namespace

void RememberVictory(const GameServer& server, Hero& hero) {
    const WarFighter& fighter = hero.Of<WarFighter>();
    hero.Of<Victory>() = {
        .Clan = fighter.Banner, .Day = Days::OfPlayers(server.Clock()), .Felled = fighter.Did(WarFeat::Felled)};
}

} // namespace Server
