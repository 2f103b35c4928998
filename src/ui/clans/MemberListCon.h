// The members of the clan, in its window.
#pragma once

#include "engine/Component.h"

class MemberListCon : public Component {
public:
    bool bNeed_MunpaContributeUpdate = false; // asks for the contributions when it is seen next
    float fRequestCheckTime = 0;              // when the list was last asked for; 0 asks again
};
