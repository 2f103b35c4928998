// The base of panels that lie over the details in the guardians' window. The player picks guardians in the list beside
// such a panel.
#pragma once

#include "engine/Component.h"

class Control_SuhoInfo_Combine;
class ListItem_Suho;
class UICon_Suho;

class SuhoGrowth : public Component {
public:
    virtual void Open() = 0; // for the guardian that is chosen in the list
    virtual void Close() = 0;
    virtual void Picked(const Ref<ListItem_Suho>& row) = 0; // the player has pressed this row of the list
    void OpenOther(const std::string& panel); // opens another panel in place of this one; panel: name of its class

protected:
    SuhoGrowth() : Component(Steps::None) {}
    UICon_Suho& Window() const;
    Control_SuhoInfo_Combine& Info() const;
};
