// The player was asked to prove that a phone is his.
#pragma once

#include "engine/Handlers.h"

struct PhoneProof {
    static Handlers<> Answered; // the server has looked at the proof; see Game()._bAccountSMS
};
