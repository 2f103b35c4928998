// Coupon codes: each brings its thing by mail, once for every character.
#include "game/enums/Interface.h"
#include "protocol/Shops.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace {
struct UsedCoupons {
    std::set<std::string> Codes;
};

int TakeCode(GameServer& server, Player& player, const std::string& code) {
    const Table::Row* coupon = nullptr;
    for (const Table::Row& row : server.world.ClientTable("Coupons").Rows())
        if (row.Text("code") == code) coupon = &row;
    if (!coupon) return ENUM_ALL_ERROR_COUPON_VALIDITY_CHECK;
    if (!player.Self->Of<UsedCoupons>().Codes.insert(code).second) return ENUM_ALL_ERROR_COUPON_USE_CHECK;
    const Gift gift{static_cast<int>(enum_CoinType::Item), coupon->Int("item"), coupon->Int("count")};
    SendMail(player, "객주 김서방", "쿠폰으로 온 물건이오.", {gift});
    return SUCCESS;
}

void UseCode(GameServer& server, Session& session, const CP_Coupon& request) {
    SP_Coupon answer;
    answer.iResult = TakeCode(server, *session.Playing, request.strCoupon.Text());
    session.Send(answer);
}

const Answers<UseCode> requests(Stage::Playing);
} // namespace

} // namespace Server
