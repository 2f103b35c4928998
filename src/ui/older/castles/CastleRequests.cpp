/*
 * Turns a request of the older windows into one message to the server, whose last values mean
 * something else for each kind of request.
 */
#include "ui/older/castles/CastleRequests.h"

#include "game/GameMain.h"
#include "game/records/Clans.h"
#include "net/NetworkMain.h"

void AskCastle(CastleRequest what, int castle, int value1, int value2, uint32_t who) {
    enum { Declare = 1, Withdraw = 2, Tariff = 4 };
    NetworkMain& server = *Game().networkMain;
    const auto known = Game().dic_Castle.Get(castle);
    // Both rates travel in one number with that of training, so changing one must send the others
    // as they are. Tax 5, tribute 3 and training 2 give 5 + 48 + 512 = 565. A tax or tribute above
    // 15 would spill into its neighbour.
    const auto tariff = [&](int tax, int tribute) {
        if (known)
            server.CastleProcess_2914kM(Tariff, castle, 0, 0,
                                        static_cast<uint32_t>(tax | tribute << 4 | known->iTaxRate_Training << 8));
    };
    switch (what) {
    case CastleRequest::Declare: return server.CastleProcess_2914kM(Declare, castle, value2, value1, 0);
    case CastleRequest::Withdraw: return server.CastleProcess_2914kM(Withdraw, castle, 0, 0, 0);
    case CastleRequest::SetTax: return tariff(value1, known ? known->iTaxRate_Tribute : 0);
    case CastleRequest::SetTribute: return tariff(known ? known->iTaxRate : 0, value1);
    case CastleRequest::ShareOut: { // all that there is; to the master, or to the members
        enum { ToOne = 5, ToMembers = 6 };
        enum { ToMaster = 0, ByContribution = 2 };
        constexpr uint32_t Master = 1, Contribution = 1;
        if (!known) return;
        // Both ways may be 1, as the kind of message tells them apart.
        const uint32_t way = value1 == ToMaster ? Master : value1 == ByContribution ? Contribution : 0;
        return server.CastleProcess_2914kM(value1 == ToMaster ? ToOne : ToMembers, castle,
                                           known->iDistributableTax_Coin, known->iDistributableTax_Dia, way);
    }
    case CastleRequest::Upgrade: return;
    // Raise, for example, goes out as 120.
    default: server.CastleProcess_2914kM(ArmyRequests + ToInt(what), castle, value1, value2, who);
    }
}
