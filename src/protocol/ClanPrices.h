// What a clan pays where a table has the price. The server charges it, and all windows show it. Gifts of members have
// ClanGift.h.
#pragma once

enum class ClanBuys {
    Armory, // to open one
    Technique,
    RentOfTechnique,
    DayOfBuff,
    Raid,           // to call its boss
    CastleDefender, // for the next level of one
    CastleBuilding
};
// ClanPrice in tables/TryChance.h fills it in for the client, and Clan::PriceOf for the server.
struct PriceForClan {
    ClanBuys What;
    int OfTable;   // how many coins, diamonds or things the table wants
    int Grade = 1; // of the clan
};
// Whatever changes the price, such as less for clans of a high grade, belongs here.
constexpr int PaidByClan(const PriceForClan& price) {
    return price.OfTable;
}
