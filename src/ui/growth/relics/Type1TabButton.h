// The tabs of both windows for relics, the newer and the older one. The first kind is for regions, the second for the
// relics of a region.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class Type1TabButton : public Component {
public:
    void SetText(const std::string& _Contents);
    void SetActive(bool _Active);

    Ref<Image> ActiveImage;
    Ref<Text> ButtonText;
};
class Type1InnerTabButton : public Component {
public:
    void SetText(const std::string& _Contents);

    Ref<Text> ButtonText;
};
