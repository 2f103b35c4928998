#include "handlers/Refusals.h"

#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"

bool IsRefused(int result) {
    if (result != 0) TextDataHolder::GetTextData_ErrorMsg().UseMsg(result);
    return result != 0;
}
