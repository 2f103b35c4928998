// Windows of the own character that are not written yet; a written one takes the place of its entry here.
#include "ui/character/BaseScreenCon_Awake.h"
#include "ui/character/UICon_Charinfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/UICon_NameChange.h"

#include "engine/NotBuilt.h"
#include "ui/character/UICon_ConfirmWin_Allability.h"

[[gnu::weak]] void BaseScreenCon_Awake::ClickIcon() {
    NotBuilt("BaseScreenCon_Awake::ClickIcon");
}
[[gnu::weak]] void BaseScreenCon_Awake::OnAwakeSuccess(int) {
    NotBuilt("BaseScreenCon_Awake::OnAwakeSuccess");
}
[[gnu::weak]] void BaseScreenCon_Awake::SetCurSelectJobEff() {
    NotBuilt("BaseScreenCon_Awake::SetCurSelectJobEff");
}
[[gnu::weak]] void UICon_NameChange::Open(uint64_t) {
    NotBuilt("UICon_NameChange::Open");
}
[[gnu::weak]] void UICon_JobChange::Open(uint64_t) {
    NotBuilt("UICon_JobChange::Open");
}
[[gnu::weak]] void UICon_ConfirmWin_Allability::SetConfirm_Allability(const std::string&, const std::string&, int,
                                                                      int) {
    NotBuilt("UICon_ConfirmWin_Allability::SetConfirm_Allability");
}
