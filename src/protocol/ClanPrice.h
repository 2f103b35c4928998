// What a clan pays where a table has the price. The server charges it, and all windows show it. Gifts of members have
// ClanGift.h.
#pragma once

#include <cstdint>

// ofTable: how many coins, diamonds or things the table wants; days: for what has a price for each day. Whatever
// changes the prices of all that clans buy belongs here.
constexpr int64_t ClanPrice(int64_t ofTable, int days = 1) {
    return ofTable * days;
}
