// What a clan's declaration for a castle is worth. The clans with the most points take part in the siege.
#pragma once

struct class_CastleChallengeInfo;

struct ChallengePoints {
    int Members = 0, Exp = 0;
    int Diamonds = 0, Coins = 0; // of what was paid, up to a limit
    int Land = 0;                // that the clan holds already; strong points don't ask for it

    static ChallengePoints Of(const class_CastleChallengeInfo& clan, int castle);
    int Sum() const { return Members + Exp + Diamonds + Coins + Land; }
};
