/*
 * Shows a message on its plate: the object is switched on, its animation is played if it has one,
 * and the base class gets the text and the time. The tone then picks the colour of the text and
 * the background.
 */
#include "ui/framework/widgets/Alarm.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"

COMPONENT(Alarm, WaitAndFadeOut, FIELDS(Ground), ACTIONS())

void Alarm::Show(const std::string& text, float seconds, MessageTone tone) {
    Object().SetActive(true);
    if (const auto animation = GetComponent<Animation>()) animation->Play("SimpleAlarm");
    Set(seconds, text);
    Text->SetColor(ColourOf(tone));
    Ground->SetSpriteName(GroundOf(tone));
}

// News has no case here or in GroundOf and takes the default; a new tone would look like it until
// both have a case.
Color Alarm::ColourOf(MessageTone tone) {
    switch (tone) {
    case MessageTone::Good: return {0.62f, 0.95f, 0.55f, 1};
    case MessageTone::Bad: return {1, 0.62f, 0.54f, 1};
    default: return {0.98f, 0.89f, 0.68f, 1};
    }
}
const char* Alarm::GroundOf(MessageTone tone) {
    switch (tone) {
    case MessageTone::Good: return "Panel_Message_Good";
    case MessageTone::Bad: return "Panel_Message_Bad";
    default: return "Panel_Message";
    }
}
