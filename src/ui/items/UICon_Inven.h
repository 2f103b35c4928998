// The inventory.
#pragma once

#include "ui/framework/UICon.h"

enum class enum_UICon_Item_DetailOpenType : int32_t;

class UICon_Inven : public UICon {
public:
    void SetRectTransform(enum_UICon_Item_DetailOpenType type); // lays itself out for who opened it
    void UpdateRemote();                                        // the button of the remote storage
};
