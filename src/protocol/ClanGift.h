// What a member's gifts to his clan cost and bring. The server gives it, and the client shows it.
#pragma once

#include "engine/Containers.h"

struct ClanGift {
    int Exp = 0;    // for the clan
    int Tokens = 0; // items that the giver gets, for the clan's shop
    int Credit = 0; // the giver's contribution
};
// ofTable: what a single one has; gifts: how many of a kind are given at once. Whatever changes what gifts bring or
// cost belongs here.
constexpr ClanGift BroughtBy(const ClanGift& ofTable, int gifts) {
    return {ofTable.Exp * gifts, ofTable.Tokens * gifts, ofTable.Credit * gifts};
}
constexpr int64_t PriceOfGifts(int ofTable, int gifts) {
    return int64_t{ofTable} * gifts;
}

// A kind of gift.
struct ClanDonation {
    bool InRubies = false; // whether its price is in rubies, not in coins
    int Price = 0;
    ClanGift Brings;
};
// Reads the kinds from the table Define (MunpaDonation): "0/150/30/10/100000|1/400/120/40/200". The first number is 1
// for rubies, the last one is the price. Throws where something else than a number stands.
List<ClanDonation> ClanDonationsIn(std::string_view list);
