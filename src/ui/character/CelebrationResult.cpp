#include "ui/character/CelebrationResult.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/framework/MessageTurns.h"

COMPONENT(CelebrationResult, Component, FIELDS(Text_New), ACTIONS())

void CelebrationResult::Open(int level) {
    constexpr int RoundLevels = 20; // every 20th level has a text of its own
    const std::string text = level % RoundLevels == 0 ? GameMain::GetAutoTranslate("CelebrationResult.Open.28.33")
                                                      : GameMain::GetAutoTranslate("CelebrationResult.Open.30.33");
    MessageTurns::Tell({&Object(), text, MessageTurns::Hint, [self = Ref<CelebrationResult>(this), text] {
                            constexpr float Seconds = 5;
                            self->Text_New->SetText(text);
                            self->Object().SetActive(true);
                            self->CancelDelayed("Close");
                            self->After("Close", Seconds, [self] { self->Object().SetActive(false); });
                        }});
}
