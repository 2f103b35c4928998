// The older chat window.
#pragma once

#include "engine/Component.h"

class ChattingUIContainer : public Component {
public:
    void ChatProcess(int index); // shows a new line of GameMain::dicChat
};
