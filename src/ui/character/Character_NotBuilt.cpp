// Windows of the own character that are not written yet; a written one takes the place of its entry here.
#include "ui/character/BaseScreenCon_Awake.h"
#include "ui/character/UICon_Charinfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/UICon_NameChange.h"

#include "engine/NotBuilt.h"
#include "ui/character/UICon_ConfirmWin_Allability.h"

[[gnu::weak]] void UICon_NameChange::Open(uint64_t) {
    NotBuilt("UICon_NameChange::Open");
}
