// Cards to choose from between two waves.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_WaveDungeonCardList : public UICon {
public:
    using UICon::Open;
    void Open(const List<int>& index);
    void PlaySelectAnimationsAndClose(int selectedIndex);
};
