// Closes a drop-down list as soon as the player presses or opens something else, so that the list covers nothing.
//
//     HangingList::Hang(*list, arrow, [this] { CloseList(); });
#pragma once

#include "engine/Component.h"

class HangingList : public Component {
public:
    // From now on the list is closed when something else is pressed. The button that the arrow lies on closes the list
    // by itself.
    static void Hang(SceneObject& list, const Ref<SceneObject>& arrow, std::function<void()> close);
    static void CloseAll(const SceneObject& opened); // closes all lists but `opened`
    static bool CloseByBackKey();                    // false if no list is open

protected:
    void Step() override;

private:
    std::function<void()> close;
    Ref<SceneObject> opener;
};
