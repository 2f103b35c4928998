// The list of good new guardians or eight stones that wait until the player keeps them, see OlderRedraws.h.
#pragma once

#include "ui/older/InfiniteScrollBase.h"
#include "ui/older/OlderRedraws.h"

class OlderRedrawPage;
class Text;

// A cell of the list.
class OlderRedrawRow : public Component {
public:
    void ItemInit(); // empties the cell
    void ItemSetting(const STRUCT_REDRAWINFO& entry);
    void ClickListItem(); // chooses the entry

    int m_ID = 0; // the number of the entry; 0: none

    Ref<Text> m_Text_Having, m_Text_RemainTime;
    Ref<SceneObject> m_Image_BotBG, m_Image_Badge;

protected:
    OlderRedrawRow() : Component(Steps::None) {}
    virtual void ShowIcon(int thing) = 0; // 0: none
    virtual bool IsHeld(int thing) const = 0;
};

class OlderRedrawList : public InfiniteScrollBase {
public:
    void ScrollInit();                            // empties the list and goes back to its top
    void DataUpdate(int _redrawCount);            // shows so many entries, without scrolling
    Ref<OlderRedrawRow> GetItem(int entry) const; // null when the entry isn't in view

    void ComputeDataCount() override;
    void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) override;
    void CurrentSelectItem(int _ItemIndex, bool _Select) override;

private:
    OlderRedrawPage& Page() const; // it is on this page, which has the entries
    Ref<OlderRedrawRow> listItems(int _ItemIndex) const;
};
