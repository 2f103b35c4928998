// A grid of any number of entries on a fixed set of cells, which change places while the view scrolls. The cells fill
// the view: so many columns and rows, whatever its size.
//
//     class Shelf : public ItemInfinityScroll {
//         void SetItemData(int cell, int entry, bool isUsed) override { ... } // fills m_BaseItems[cell]
//     };
//     shelf->m_ItemCount = 40;
//     shelf->Init();
//     shelf->SetData();
//
// The layout must leave the view's content to it: layout=none. Only grids that scroll down change their cells.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "game/enums/Items.h"

class RectTransform;
class ScrollView;
class Scrollbar;

struct Padding {
    float left = 0, right = 0, top = 0, bottom = 0;
    static Padding Zero() { return {}; }
};

class ItemInfinityScroll : public Component {
public:
    virtual void Init(); // lays out the view and makes its cells
    // The selection's mark: false takes it off a cell that is about to be filled, true may put it on the filled one.
    virtual void CurrentSelectItem(int /*_ItemIndex*/, bool /*_Select*/) {}
    // Fills the cell at that place of m_BaseItems; -1 and false for one beyond the last entry.
    virtual void SetItemData(int /*_ItemIndex*/, int /*_ElementIndex*/, bool /*_Active*/) {}
    void SetLine(int _Line); // that line comes to the top, from 1
    void SetData();          // fills and places every cell
    void ScrollChange(Vector2 _pos);

    float MaxBottom() const { return m_MaxBottom; }
    int ColCount() const { return static_cast<int>(m_ViewSize.X); }
    int RowCount() const { return static_cast<int>(m_ViewSize.Y); }
    float AnchoredPosition() const; // how far the content lies along its way

    // --- What the layout says
    Ref<ScrollView> m_ScrollRect;
    Ref<Scrollbar> m_Scrollbar; // the view's own when empty
    Ref<RectTransform> m_Item;  // what every cell is a copy of
    Vector2 m_ViewSize{1, 1};   // columns and rows
    Padding m_Padding;
    float m_Spacing = 0;
    Scroll_Type m_ScrollType = Scroll_Type::Vertical;
    ItemLayout_Type m_ItemLayoutType = ItemLayout_Type::FIXED_SIZE;
    int m_ItemCount = 0;   // entries
    int m_CreateCount = 0; // entries that there is room for, at least
    int m_MaxLine = 0;     // the last that SetLine goes to

    // --- What comes of it
    Ref<RectTransform> m_Content, m_Viewport;
    List<Ref<RectTransform>> m_BaseItems; // the cells, as they stand
    List<Vector2> m_ItemLengths;          // their sizes, where each has its own
    int m_CurrentLine = 0;                // at the top, from 0
    float m_ItemLength = 0;               // of a cell, along the way
    Vector2 m_ItemSize, m_ContentSize;

    ItemInfinityScroll() : Component(Steps::None) {}

private:
    float Pitch() const { return m_ItemSize.Y + m_Spacing; } // from line to line
    int Lines() const;
    void Place(int cell, int line);
    void Show(int cell);

    bool m_bIsVertical = true;
    int m_RangeValue = 0, m_ViewCount = 0;
    float m_MaxBottom = 0;
};
