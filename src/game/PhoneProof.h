// The server asks the player to prove that a phone number is his.
#pragma once

#include "engine/Handlers.h"

struct PhoneProof {
    static Handlers<> Answered; // the server has checked the proof: Game()._bAccountSMS has the result
};
