// The panel of awakenings on the main screen.
#pragma once

#include "engine/Component.h"

class BaseScreenCon_Awake : public Component {
public:
    void ClickIcon();             // opens or closes it
    void OnAwakeSuccess(int job); // 0: none is in use
    void SetCurSelectJobEff();
};
