#include "handlers/combat/Shared.h"

#include "tables/TextDataHolder.h"

const TextData_SKillInfo& Skills() {
    return TextDataHolder::GetTextData_SKillInfo();
}
