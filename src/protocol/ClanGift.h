// What a member's gifts to his clan cost and bring. The server gives it, and the client shows it.
#pragma once

#include "engine/Containers.h"

struct ClanGift {
    int Exp = 0;    // for the clan
    int Tokens = 0; // items that the giver gets, for the clan's shop
    int Credit = 0; // the giver's contribution
};
// Gifts of one kind that a member gives at once. GiftsNow in ui/clans/Control_Donation.cpp fills it in for the client,
// Donate in server/clans/ClanGifts.cpp for the server.
struct GiftsAtOnce {
    int Count = 1;
    int Before = 0; // how many he has given today before these, of all kinds
};
// ofTable: what a single one has. Whatever changes what gifts bring or cost, such as a first one of the day that counts
// twice, belongs here.
constexpr ClanGift BroughtBy(const ClanGift& ofTable, const GiftsAtOnce& gifts) {
    return {ofTable.Exp * gifts.Count, ofTable.Tokens * gifts.Count, ofTable.Credit * gifts.Count};
}
constexpr int64_t PriceOfGifts(int ofTable, const GiftsAtOnce& gifts) {
    return int64_t{ofTable} * gifts.Count;
}

// Equipment that a member gives to an armory of his clan.
struct ArmoryGift {
    int Rank = 0, Step = 0; // Step: how far it is enhanced
    int OfTable = 0;        // the points that Harvolen_GuildArmoryPoint has for these
};
constexpr int PointsOfArmoryGift(const ArmoryGift& gift) { // whatever changes them belongs here
    return gift.OfTable;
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
