// Lists everything that acts on the own character.
#pragma once

#include "ui/framework/UICon.h"

enum class BuffUITab : int32_t;

class UICon_Buff : public UICon {
public:
    void SetBuffListItem(int sid); // adds its row, or draws it anew
    void RemoveBuffListItem(int sid);
    void SetItemBuffListItem(int index, int iOverLabGroupNum);
    void RemoveItemBuffListItem(int index);
    void SetMunpaLevel_Buff();
    void ReSet();

    BuffUITab BuffUITab_{};
};
