// Small parts of the older main screen's top bar.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class Text;

// The player's tendency, his attack and three defences. A name stands under each value; a press hides the names or
// shows them.
class TopSimpleInfoContainer : public Component {
public:
    void SetSimpleInfo_Tendency(); // also the names, which follow from the player's class
    void SetSimpleInfo_Stat();     // the attack and the defences
    void ClickExplain();

    List<Ref<Text>> Text_Explain; // the names, in the order of Place
    // the last three are defences, each against one kind of attack
    enum Place { Standing, Attack, AgainstMelee, AgainstRange, AgainstMagic };
    List<Ref<Text>> Text_Stat;
    Ref<Image> Image_Icon_Att;

    TopSimpleInfoContainer() : Component(Steps::None) {}
};
