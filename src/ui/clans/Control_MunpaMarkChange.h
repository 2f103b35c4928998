// Chooses the clan's mark, or takes a picture for it.
#pragma once

#include "ui/framework/UICon.h"

class Control_MunpaMarkChange : public UICon {
public:
    void CustomAvailableResult(const std::string& _uploadURL); // a picture may be sent there
};
