// Why an account is kept from the game, the market or the chat, and until when, as all of them tell it: in red.
//
//     BanText(packet.Reason, DateTimeText(packet.Until))     "사유 : 욕설\n해제 일시 : 2026-06-15 09:30"
#pragma once

#include <string>

std::string BanText(const std::string& reason, const std::string& until); // reason: may be empty
