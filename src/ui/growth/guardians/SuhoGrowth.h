// A panel over the details of the guardians' window that works with what the player picks in the list beside it.
#pragma once

#include "engine/Component.h"

class Control_SuhoInfo_Combine;
class ListItem_Suho;
class UICon_Suho;

class SuhoGrowth : public Component {
public:
    virtual void Open() = 0;
    virtual void Close() = 0;
    virtual void Picked(const Ref<ListItem_Suho>& row) = 0; // the player has pressed it
    void OpenOther(const std::string& panel);               // in place of this one

protected:
    SuhoGrowth() : Component(Steps::None) {}
    UICon_Suho& Window() const;
    Control_SuhoInfo_Combine& Info() const;
};
