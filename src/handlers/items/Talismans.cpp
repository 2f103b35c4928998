// Whether talismans are used again automatically.
#include "requests/Talismans.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "handlers/Receives.h"
#include "protocol/Items.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/talismans/BuJeogUIContainer.h"

static void ReceiveBujeogAuto(const SP_BujeogAuto& packet) {
    TalismanUse::IsAutomatic = packet.iOnOff != 0;
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (older && IsShown(older->BuJeogUIContainer_)) older->BuJeogUIContainer_->ShowAutoUse();
}
static const Receives<ReceiveBujeogAuto> talismanMessages;
