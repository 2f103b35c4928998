// "with=BriefCover" on what takes all touches for a moment and isn't seen, such as while an answer comes. A finger that
// comes down on it means what lies below. So the press begins when the cover is gone: the finger steers and moves lists
// then, and a tap counts on what is marked with EachPressCounts. Anything else would pay for what isn't known yet.
#pragma once

#include "engine/Component.h"

class BriefCover : public Component {
public:
    BriefCover() : Component(Steps::None) {}
};
