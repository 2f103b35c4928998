#include "ui/framework/MainTabs.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "ui/framework/UIConBase_Tab.h"

void ChooseMainTab(UICon& window, int tab) {
    if (auto* tabbed = dynamic_cast<UIConBase_Tab*>(&window)) return tabbed->OnMainTabClick(tab);
    // Other windows have no base in common, but one of these actions, which their tabs call.
    for (const char* action : {"ClickMainTab", "ClickMainTap", "OnMainTabClick", "ClickTab"})
        if (window.RunAction(action, tab)) return;
    Log::Error("{} has no main tabs", EnumName(window._enum_UICon));
}

void ChooseSubTab(UICon& window, int tab) {
    for (const char* action : {"ClickSubTab", "ButtonClickSubTab"})
        if (window.RunAction(action, tab)) return;
    Log::Error("{} has no sub tabs", EnumName(window._enum_UICon));
}
