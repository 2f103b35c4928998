// Operations of the tutorial that are not written yet; a written one takes the place of its entry here.
#include "ui/tutorial/TutorialEditor.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void TutorialEditor::InvokeTutorialClaer() {
    NotBuilt("TutorialEditor::InvokeTutorialClaer");
}
[[gnu::weak]] void TutorialEditor::TutorialEnd(int, int, int) {
    NotBuilt("TutorialEditor::TutorialEnd");
}
[[gnu::weak]] void TutorialEditor::FakeBlock(bool) {
    NotBuilt("TutorialEditor::FakeBlock");
}
[[gnu::weak]] void TutorialEditor::TutorialStart(Delegate_ConfirmReceive_TutorialQuest, int, int, int, bool) {
    NotBuilt("TutorialEditor::TutorialStart");
}
[[gnu::weak]] void TutorialEditor::DelayUseFade(float, bool) {
    NotBuilt("TutorialEditor::DelayUseFade");
}
[[gnu::weak]] void TutorialEditor::AllOff() {
    NotBuilt("TutorialEditor::AllOff");
}
[[gnu::weak]] void TutorialEditor::RemoveEffect() {
    NotBuilt("TutorialEditor::RemoveEffect");
}
