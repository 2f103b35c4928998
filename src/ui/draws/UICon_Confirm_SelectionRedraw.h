// Picks one of the results of a redraw.
#pragma once

#include "ui/framework/UICon.h"

enum class ConfirmType : int32_t;

class UICon_Confirm_SelectionRedraw : public UICon {
public:
    using UICon::Open;
    void Open(ConfirmType type, int index, int unique);
};
