// A character begins or stops fishing, farming or gathering herbs.
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "protocol/World.h"
#include "world/PC.h"
#include "world/control/Gathering.h"
#include "world/field/FieldObjectManage.h"

// Sorts life actions by whose they are: Gathering shows those of others with type and direction,
// while the own one goes ahead or, if refused, is cancelled.
static void ReceiveLifeAction(const SP_LIFE_ACTION& packet) {
    Gathering& gathering = Gathering::Get();
    const Ref<PC> own = OwnCharacter();
    // Without an own character, each message counts as somebody else's.
    if (!own || own->unique != packet._ui32FieldUnique)
        return gathering.FieldUnit_LifeActionDelay(packet._ui32FieldUnique, packet._i32Type, packet._i32Direction);
    if (TellIfRefused(packet._i32Result)) return gathering.LifeActionCancel();
    gathering.LifeActionDelay(packet._i32Result);
}
static const Receives<ReceiveLifeAction> lifeActions;
