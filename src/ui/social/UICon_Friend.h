// The friends.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/UICon.h"

class UICon_Friend : public UICon {
public:
    void UpdateList(const SP_ChangeUserAppear& change);
    void UiUpdate(); // an answer has changed the lists
};
