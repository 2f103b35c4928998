// The older main screen.
#pragma once

#include "engine/Component.h"

class CastleTopUICon;
class Image;

class MainUIContainer : public Component {
public:
    void SetDangun();
    void SetInvenWeight();
    Ref<CastleTopUICon> CastleTopUICon_;
    Ref<Image> Image_Pk_Cool; // filled while a fight with other players cools down
};
