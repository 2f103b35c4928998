#include "game/rules/ChatLimits.h"

#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

int ChatLimits::Lines() {
    return TextDataHolder::GetTextData_Define().Number("iPapering_LimitCnt", 6);
}
int ChatLimits::SecondsToWait() {
    return TextDataHolder::GetTextData_Define().Number("iPapering_LimitSec", 60);
}
float ChatLimits::SecondsOfLate() {
    return TextDataHolder::GetTextData_Define().Number("fPapering_ReleaseTime", 5.f);
}
int ChatLimits::LevelForAll() {
    return TextDataHolder::GetTextData_Define().Number("iAllChat_LimitLv", 100);
}
