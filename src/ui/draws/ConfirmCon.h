// Shows one drawn piece that waits until the player keeps it or draws it again, for layouts that want one beside a
// list. The list of its kind, a RedrawPanel, knows the entries.
#pragma once

#include "ui/draws/ListItem_Redraw.h"

enum class ConfirmType : int32_t;

class ConfirmCon : public ListItem_Redraw {
public:
    void SetInfo(const Ref<ListItem>& row, ConfirmType type); // the DataKey of the row is the number of the entry
    virtual void UpdateUI(int Index, ConfirmType type);       // shows this entry

    Ref<SceneObject> InnerCon, NoneList; // one of them is shown: the piece, or a note that there is none

protected:
    bool OffersChoice() const override { return false; }
};

// A smaller one for zodiac stones. It is hidden while it has no stone.
class ZodiacConfirmCon : public ConfirmCon {
public:
    void UpdateUI(int Index, ConfirmType type) override;
};
