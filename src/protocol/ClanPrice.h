// What a clan pays where a table has the price. The server charges it, and all windows show it. Gifts of members have
// ClanGift.h.
#pragma once

#include <cstdint>

enum class ClanBuys {
    Armory, // to open one
    Technique,
    RentOfTechnique,
    Buff,           // for some days
    Raid,           // to call its boss
    CastleDefender, // for the next level of one
    CastleBuilding
};
// Another ClanPrice fills it in for the client, in tables/TryChance.h, and one for the server, in server/clans/Clan.h.
struct ClanPurchase {
    ClanBuys What;
    int64_t OfTable; // how many coins, diamonds or things the table wants
    int Days = 1;    // for what has a price for each day
    int Level = 1;   // of the clan
};
// Whatever changes the price belongs here, such as less for clans of a high level or for many days at once.
constexpr int64_t ClanPrice(const ClanPurchase& purchase) {
    return purchase.OfTable * purchase.Days;
}
