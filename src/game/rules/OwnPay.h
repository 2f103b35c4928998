// What rewards bring at the level of who plays. The server pays by the same rules.
#pragma once

#include "protocol/LevelPay.h"

class _TextData_QuestInfo_New;
class _TextData_Request;

LevelPay PayOf(const _TextData_QuestInfo_New& quest);
LevelPay PayOf(const _TextData_Request& request);
int OwnCoins(int64_t told); // of gifts
