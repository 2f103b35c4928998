/*
 * Sends taps and the Escape key to the game, and notes each with the Onlooker beforehand, so the
 * note precedes whatever the input causes.
 */
#include "tools/play/Finger.h"

#include "engine/Driver.h"
#include "engine/Driver_Sight.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "tools/play/Onlooker.h"
#include "tools/play/Surroundings.h"

void Finger::Press(Vector2 point, const std::string& name) {
    Onlooker::Get().Note("press " + name);
    Input::Tap(point);
}
bool Finger::PressSeen(const std::string& word, const std::string& name) {
    const std::optional<Vector2> point = Driver::Locate(word);
    // Returning false without any input lets callers try another button.
    if (!point || !Driver::WhyMissed(*point, FindElement(word)).empty()) return false;
    Press(*point, name);
    return true;
}
bool Finger::LeaveWindow() {
    const std::string front = Surroundings::NameOfFrontWindow();
    // Escape is also sent without a window if AsksToEnd says so.
    if (front == Surroundings::NoWindow && !Surroundings::AsksToEnd()) return false;
    Onlooker::Get().Note("leave " + front);
    Input::Key(Input::KeyNamed("Escape"));
    return true;
}
