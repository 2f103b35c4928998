// What windows say, in the player's language.
//
//     Text_Title->SetText(Words("UI.MAIL.TITLE"));
//     ToastWords("SYSTEM.ERROR.Wait.1");                 a short message
//
// What a key says stands in content/texts/ko, and nowhere else. Most keys are names; those of older texts are the
// place that first used them ("PartyUIContainer.Open.84.37"), and code.csv has them by class.
#pragma once

#include "engine/Numbers.h"

std::string Words(const std::string& key);
std::string Amount(const NumberValue& amount); // with separators: 12,345
std::string SignedAmount(int64_t change);      // what comes or goes: "+12,345", "-5", "0"
std::string ArrowAmount(int64_t change);       // up or down: "▲12,345", "▼5", "-"
// What a stat or a step gives, behind its name: "+ 12%", "- 5".
std::string StatAmount(int64_t change, std::string_view unit = "");
std::string StatRange(int64_t least, int64_t most, std::string_view unit = ""); // "+ 1% ~ 5%"

// Red, or green for what went well.
void ToastWords(const std::string& key, bool isGood = false);
