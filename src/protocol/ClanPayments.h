// What clans pay, what their members give to them, and what those get when money is shared out. The client shows it,
// and the server charges and pays it.
#pragma once

#include "engine/Containers.h"

#include <cstdint>

// What a clan pays where a table has the price. ofTable: how many coins, diamonds or things the table wants; days: for
// what has a price for each day. Whatever changes the prices of all that clans buy belongs here.
constexpr int64_t ClanPrice(int64_t ofTable, int days = 1) {
    return ofTable * days;
}

// A clan that has so many bought buffs of one currency, coins or diamonds, can't bid for another one of it.
constexpr int MostBuffsOfCurrency = 5;

// What a member's gifts to his clan bring.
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

// What a member gets when money is shared out in his clan.
struct ClanShare {
    int64_t Parts, All;

    constexpr int64_t Of(int64_t money) const { return money * Parts / All; }

    static constexpr ClanShare Equal(int members) { return {1, members}; }
    // By what the member has given to the clan this week, and what all have given. If nobody has given anything, all
    // members get the same.
    static constexpr ClanShare ByContribution(int64_t given, int64_t givenByAll, int members) {
        return givenByAll > 0 ? ClanShare{given, givenByAll} : Equal(members);
    }
};
