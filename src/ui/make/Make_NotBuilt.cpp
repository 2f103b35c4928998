// Operations that are not written yet; a written one takes the place of its entry here.
#include "engine/NotBuilt.h"
#include "ui/make/UICon_Confirm_MakeResult.h"
[[gnu::weak]] void UICon_Confirm_MakeResult::Result(int, int, int, int, int) {
    NotBuilt("UICon_Confirm_MakeResult::Result");
}
