// The page of an older window on which the player decides about what OlderRedraws.h tells of: he chooses an entry of
// the list, and keeps its thing or pays for another one.
#pragma once

#include "ui/older/OlderRedrawList.h"

#include <span>

class OlderRedrawPage : public Component {
public:
    static OlderRedrawPage* Opened(ConfirmType asked); // the page that shows these things now; null if none does

    virtual void AskForList() = 0;
    // The server has sent a page of the list. _count: all entries, also those that haven't come yet.
    virtual void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> _reDrawList, int _count);
    void RedrawItemView(int _iRedrawIndex, int _iItemIndex); // the entry has got another thing
    virtual void ListRedrawItemClick(const OlderRedrawRow& row) = 0;
    void ClickRedrawConfirmation(bool select); // select: the player wants to pay for another thing

    virtual int Chosen() const = 0;                      // the chosen entry; 0: none
    virtual void Mark(const Ref<SceneObject>& cell) = 0; // the cell of the chosen entry; null while it isn't in view

    OlderRedraws::Entries m_RedrawIndexInfos; // what waits for a decision
    Ref<SceneObject> m_ConfirmContainer;      // asks before a change

protected:
    explicit OlderRedrawPage(ConfirmType kind) : Component(Steps::None), kind(kind) {}
    virtual OlderRedrawList& Cells() const = 0;
    // False for things of another kind, which the server may list, too: the page can't show them.
    virtual bool IsOfItsKind(int /*thing*/) const { return true; }
    void AskAnew(); // empties the list, and asks the server for it

private:
    ConfirmType kind;
    List<int> others; // entries of another kind
};
