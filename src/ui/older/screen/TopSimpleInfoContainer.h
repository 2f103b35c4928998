// Small parts of the older main screen's top bar.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Text;

// The player's standing and four values of combat, each above its name; a press hides the names.
class TopSimpleInfoContainer : public Component {
public:
    void SetSimpleInfo_Tendency();
    void SetSimpleInfo_Stat();
    void ClickExplain();

    List<Ref<Text>> Text_Explain;
    enum Place { Standing, Attack, AgainstMelee, AgainstRange, AgainstMagic }; // the last three are defences
    List<Ref<Text>> Text_Stat;
    Ref<Image> Image_Icon_Att;

    TopSimpleInfoContainer() : Component(Steps::None) {}

private:
    bool bStartSet = false; // the legend is written
};
