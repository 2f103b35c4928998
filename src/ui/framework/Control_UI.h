// The base of a page in a window with tabs. There is a page for each main tab. The window opens the page of the chosen
// tab and passes on the rows that the page's list asks for:
//
//     void UICon_Gem::SetMainTab(int tab) { for (...) i == tab ? pages[i]->Open(this) : pages[i]->Close(); }
//     void UICon_Gem::SetListItem(...)    { pages[curMaintab]->SetListItem(...); }
#pragma once

#include "ui/framework/UIConBase_Tab.h"

class Control_UI : public Component {
public:
    virtual void Open(const Ref<UIConBase_Tab>& window);
    virtual void Close();
    virtual void Init() {} // called before the page opens for the first time
    virtual void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type);
    virtual void ClickListItem(const Ref<ListItem>& /*listItem*/) {}
    virtual void RefreshUI() {}

    Ref<UIConBase_Tab> owner;

protected:
    explicit Control_UI(Steps steps = Steps::None) : Component(steps) {}

private:
    bool initted = false;
};
