// Older windows that are not written yet; a written one takes the place of its entry here.
#include "ui/older/UICon_Restore.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Restore::ReceiveRestoreList() {
    NotBuilt("UICon_Restore::ReceiveRestoreList");
}
