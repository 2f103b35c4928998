// The list of good new guardians or eight stones that wait until the player keeps them, see OlderRedraws.h.
#pragma once

#include "ui/framework/InfiniteScrollBase.h"
#include "ui/older/OlderRedraws.h"

// A cell of the list.
class OlderRedrawRow : public Component {
public:
    virtual void ItemInit() = 0; // empties the cell
    virtual void ItemSetting(const STRUCT_REDRAWINFO& entry) = 0;

    int m_ID = 0; // the number of the entry; 0: none

protected:
    OlderRedrawRow() : Component(Steps::None) {}
};

class OlderRedrawList : public InfiniteScrollBase {
public:
    void ScrollInit();                            // empties the list and goes back to its top
    void DataUpdate(int _redrawCount);            // shows so many entries, without scrolling
    Ref<OlderRedrawRow> GetItem(int entry) const; // null when the entry isn't in view

    void ComputeDataCount() override;
    void SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) override;
    void CurrentSelectItem(int _ItemIndex, bool _Select) override;

protected:
    // --- The page around the list knows these
    virtual const OlderRedraws::Entries& Entries() const = 0;
    virtual int Chosen() const = 0;                      // an entry; 0: none
    virtual void Mark(const Ref<SceneObject>& cell) = 0; // the cell of the chosen entry; null while it isn't in view

private:
    Ref<OlderRedrawRow> listItems(int _ItemIndex) const;
};
