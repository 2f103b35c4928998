// The experience and the coins that a reward gives at the player's level. The server uses the same rules.
#pragma once

#include "protocol/LevelPay.h"

class _TextData_QuestInfo_New;
class _TextData_Request;

LevelPay PayOf(const _TextData_QuestInfo_New& quest);
LevelPay PayOf(const _TextData_Request& request);
int OwnCoins(int64_t told); // what a gift of `told` coins is worth at the player's level
