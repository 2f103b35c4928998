// A list that hangs below a button goes as soon as something else is pressed or opened, so that it covers nothing.
//
//     HangingList::Hang(*list, *arrow, [this] { CloseList(); });
#pragma once

#include "engine/Component.h"

class HangingList : public Component {
public:
    // While the list is shown. Its button, which the arrow lies on, closes it by itself.
    static void Hang(SceneObject& list, const Ref<SceneObject>& arrow, std::function<void()> close);
    static void CloseAll(const SceneObject& opened); // but for itself
    static bool CloseByBackKey();                    // false when none is open

protected:
    void Step() override;

private:
    std::function<void()> close;
    Ref<SceneObject> opener;
};
