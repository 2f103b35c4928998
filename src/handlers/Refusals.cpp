/*
 * Returns true for a result other than 0 and passes it to TellRefusal, in the second function only
 * if a text exists.
 */
#include "handlers/Refusals.h"

#include "tables/TextDataHolder.h"

bool TellIfRefused(int result) {
    if (result != 0) TellRefusal(result);
    return result != 0;
}
bool TellIfRefusedWithText(int result) {
    const bool hasText = TextDataHolder::GetTextData_ErrorMsg().m_dicTextData_ErrorMsg.Contains(result);
    if (result != 0 && hasText) TellRefusal(result);
    return result != 0;
}
