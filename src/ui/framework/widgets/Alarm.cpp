#include "ui/framework/widgets/Alarm.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "ui/framework/MessageTurns.h"

COMPONENT(Alarm, WaitAndFadeOut, FIELDS(Ground), ACTIONS())

void Alarm::Show(const std::string& text, float seconds, MessageTone tone) {
    Object().SetActive(true);
    if (const auto animation = GetComponent<Animation>()) animation->Play(MessageTurns::ToastClip);
    Set(seconds, text);
    Text->SetColor(MessageTurns::ColourOf(tone));
    Ground->SetSpriteName(MessageTurns::GroundOf(tone));
}
