// A small question with a single answer: to connect again. The game itself asks with ConnectionNotices; this is for
// developers and layouts, which show InnerContainer.
#pragma once

#include "engine/Component.h"

class ReconnectUICon : public Component {
public:
    void ClickConnect();

    Ref<SceneObject> InnerContainer;

    ReconnectUICon() : Component(Steps::None) {}
};
