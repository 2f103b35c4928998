// Coupon codes. Each character can use a code once, and gets its items by mail.
#include "engine/TextTools.h"
#include "protocol/Shops.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace {
// The codes are only in a table of the server, so that nobody can read them in the client.
struct Coupons {
    explicit Coupons(const World& world) {
        for (const Table::Row& row : world.OwnTable("coupons").Rows()) {
            const std::string& code = row.Text("code");
            if (Utf16Length(code) != CP_Coupon::Letters)
                row.Refuse(fmt::format("\"{}\" doesn't have {} letters", code, CP_Coupon::Letters));
            All[code].Add(Gift::Things(world.KnownItem(row.Int("item")), row.Int("count")));
        }
    }
    std::map<std::string, List<Gift>> All; // a code with several items has a row for each
};

struct UsedCoupons {
    std::set<std::string> Codes;
};

int TakeCode(GameServer& server, Player& player, const std::string& code) {
    const auto& coupons = server.world.Of<Coupons>().All;
    const auto coupon = coupons.find(code);
    if (coupon == coupons.end()) return ENUM_ALL_ERROR_COUPON_VALIDITY_CHECK;
    if (!player.Self->Of<UsedCoupons>().Codes.insert(code).second) return ENUM_ALL_ERROR_COUPON_USE_CHECK;
    SendMail(player, MailFrom::KeeperOfThings, "쿠폰으로 온 물건이오.", coupon->second);
    return SUCCESS;
}

void UseCode(GameServer& server, Session& session, const CP_Coupon& request) {
    SP_Coupon answer;
    session.Send(answer, TakeCode(server, *session.Playing, request.strCoupon.Text()));
}

const Answers<UseCode> requestsOfCoupons(Stage::Playing);
} // namespace

} // namespace Server
