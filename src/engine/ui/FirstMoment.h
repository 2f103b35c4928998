// "with=FirstMoment" on a button: it does nothing when it has just appeared, neither by a press nor by a key. For what
// nobody may do by mistake, such as quitting.
#pragma once

#include "engine/Component.h"

class FirstMoment : public Component {
public:
    static bool IsOn(const SceneObject& button);

    FirstMoment() : Component(Steps::None) {}

protected:
    void Enabled() override;

private:
    float shownAt = 0;
};
