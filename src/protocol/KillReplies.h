// What a player can do about a past fight, once for each: revenge when he was killed, mockery when he has killed. For
// the client and the server. One more has a row here; its button, which the records in the book of fights have
// (PVPBookCon_Record.cpp in ui/social/, with its layout); its question, in FightBooks.cpp beside it; and what it
// does, in AnswerKill (server/field/FightBook.cpp).
#pragma once

#include <cstdint>
#include <iterator>

struct KillReply {
    enum : int32_t { Revenge, Mockery }; // the rows of killReplies, and CP_Revenge::_i32Type

    bool IsToDeath; // it answers a fight in which the player was killed; otherwise one in which he has killed
    int Price;      // of revenge in diamonds, of mockery in coins
    // Keys of texts:
    const char* Button;
    const char* WhenGiven; // on the button, once the fight is answered
    const char* Question;  // with places for <PRICE> and <USER_NAME>
    const char* Success = nullptr;
};
inline constexpr KillReply killReplies[] = {
    {.IsToDeath = true,
     .Price = 100,
     .Button = "UI.KILLINGBOOK.REVENGE",
     .WhenGiven = "UI.KILLINGBOOK.DONE.REVENGE",
     .Question = "UI.RANKING.RECORD.MSG.1"},
    {.IsToDeath = false,
     .Price = 5000,
     .Button = "UI.KILLINGBOOK.MOCKERY",
     .WhenGiven = "UI.KILLINGBOOK.DONE.MOCKERY",
     .Question = "UI.RANKING.RECORD.MSG.2",
     .Success = "UI.RANKING.RECORD.MSG.3"},
};

// Whether a fight can be answered that way. reply: a KillReply, or any other number that a client has sent
constexpr bool FitsFight(int reply, bool wasKilled) {
    const bool isKnown = reply >= 0 && reply < static_cast<int>(std::size(killReplies));
    return isKnown && killReplies[reply].IsToDeath == wasKilled;
}
