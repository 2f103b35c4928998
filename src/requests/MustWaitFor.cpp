/*
 * Asks Requests whether an answer is outstanding, and shows a toast only then.
 */
#include "requests/MustWaitFor.h"

#include "game/texts/Words.h"
#include "net/Requests.h"

bool MustWaitFor(uint16_t request) {
    const bool isAwaited = Requests::IsAwaited(request);
    if (isAwaited) ToastUnderWay("SYSTEM.ERROR.Awaited");
    return isAwaited;
}
