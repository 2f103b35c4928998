// A clan that holds a castle several times in a row makes all its members stronger, more each time.
#include "protocol/Castles.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/Declaration.h"

namespace Server::Castles {

// 0 none; after the last row of the table it grows no more. The rows of a castle begin with the fewest times.
static int BuffFor(const World& world, int castle, int times) {
    int buff = 0;
    for (const Table::Row& row : world.ClientTable("CastleSuccessiveReward").Rows())
        if (row.Int("castle") == castle && row.Int("times in a row") <= times) buff = row.Int("buff");
    return buff;
}
static void BlessHolders(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    if (!player.IsAlive()) return; // he gets the buff after he has come back to life
    for (const int castle : {HomeCastle, CastleOfServers}) {
        const int times = HoldsCastle(server, hero, castle) ? DeclarationOf(server, hero).Of(castle).Times : 0;
        const int due = BuffFor(server.world, castle, times);
        for (const Table::Row& row : server.world.ClientTable("CastleSuccessiveReward").Rows()) {
            if (row.Int("castle") != castle) continue;
            const int buff = row.Int("buff");
            const auto lasting = hero.Buffs.find(buff);
            const bool hasIt = lasting != hero.Buffs.end() && lasting->second > player.Now;
            if (hasIt && buff != due) lasting->second = player.Now;
            if (!hasIt && buff == due) server.FieldOf(session).PutBuff(player, buff, player.Id);
        }
    }
}
static const EachSecond blessingOfHolders(BlessHolders);

} // namespace Server::Castles
