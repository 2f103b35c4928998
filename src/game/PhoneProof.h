// The server asks the player to prove that a phone number is his.
#pragma once

#include "engine/Handlers.h"

struct PhoneProof {
    static inline constinit Handlers<> Answered; // the server has checked the proof: Game()._bAccountSMS has the result
};
