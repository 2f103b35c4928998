// Which gems a page of the gem window lists: all, those of a grade or a colour, or those with the stats that the player
// has ticked. Each page has its own filter.
#pragma once

#include "ui/framework/UIConBase_Tab.h"
#include "ui/stones/GemWidgets.h"

// By what gems are filtered, UICon_Gem.
enum class SubtabType : int32_t { All = 0, Grade = 1, Color = 2, Option = 3 };

class GemFilter {
public:
    GemFilter();
    // Chooses a sub tab and calls `changed`, which lists the gems anew. The last tab opens a dialog with the text
    // `question` to tick stats; cancelling it leads back to the tab before.
    void Choose(int subTab, const Ref<UICon_Gem>& window, const char* question, std::function<void()> changed);
    List<GemRef> Gems(const UICon_Gem& window, bool alsoEquipped) const; // the best first
    bool Passes(const GemData& gem, const UICon_Gem& window) const;
    // Puts dots on the tabs that list new gems; true if there are any.
    bool MarkNew();

    static int GradeTab(const _TextData_Gem& row);
    static int ColorTab(int color); // from 0, as the places on a page; iType counts from 1

    static constexpr int AllTab = 0;
    SubTabDatas subtabDatas;
    List<DropdownInfo> dropdowns;
    SubtabType curSubtabType{}; // what it lists; Option: the gems with the ticked stats
    // The chosen tab of a grade or a colour, or AllTab. While gems are listed by their stats it's still the tab before.
    int curSubtabNum = AllTab;
};
