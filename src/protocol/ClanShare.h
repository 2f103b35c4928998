// What a member gets when money is shared out in his clan. The client shows it, and the server pays it.
#pragma once

#include <cstdint>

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
