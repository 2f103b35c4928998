// What a member's gifts to his clan bring. The server gives it, and the client shows it. The kinds of gifts, with their
// prices, stand in the table Define (MunpaDonation).
#pragma once

struct ClanGift {
    int Exp = 0;    // for the clan
    int Tokens = 0; // items that the giver gets, for the clan's shop
    int Credit = 0; // the giver's contribution
};
constexpr ClanGift BroughtBy(const ClanGift& ofTable, int gifts) { // gifts: how many are given at once
    return {ofTable.Exp * gifts, ofTable.Tokens * gifts, ofTable.Credit * gifts};
}
