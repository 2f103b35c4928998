// Tables that stay empty.
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuJeogInfo.h"
#include "tables/combat/TextData_HorseInfo.h"

// Without a TableResource beside it, this accessor hands out the held object just as it was
// constructed.
TextData_HorseInfo& TextDataHolder::GetTextData_HorseInfo() {
    return Held<TextData_HorseInfo>();
}
TextData_BuJeogInfo& TextDataHolder::GetTextData_BuJeogInfo() {
    return Held<TextData_BuJeogInfo>();
}
