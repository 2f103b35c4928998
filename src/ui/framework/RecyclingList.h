// What the lists on a scroll view share: any number of entries on a few row objects. Whenever the view comes near the
// end of the filled rows, those that went out of sight are moved there and the window fills them anew. In the content
// rows stand in order, the first entry's first.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class ListItem;
class RectTransform;
class ScrollView;
class UICon;

class RecyclingList : public Component {
public:
    // --- What the layout says
    Ref<::UICon> UICon; // fills the rows through its SetListItem
    Ref<ScrollView> ScrollRect;
    Ref<RectTransform> Content, ViewPort;
    int Type = 0;                      // passed back to the window, which tells its lists apart by it
    float fPadTop = 0, fPadBot = 0;    // before the first and behind the last line
    float fSpacing = 15;               // between lines and between the rows of one
    float fOverlap = 0;                // how much of a line may lie under the empty top of the next one
    float AddExpandLine = 0;           // lines beyond the view that are kept filled
    bool RowsFill = false;             // the rows of a line share the width, or height, of the view
    bool LinesFill = false;            // few lines grow until they fill the view
    List<Ref<ListItem>> list_ListItem; // the row objects, in an order that never changes

    int GetDataCnt() const { return DataCnt; }
    // Bound to the scroll view: moves rows to where the view has come.
    void InfinitScrollOnValueChanged();

protected:
    explicit RecyclingList(bool across) : Component(Steps::None), isAcross(across) {}
    virtual int Cells() const = 0; // rows of one line

    void Prepare();                         // measures the rows once, when the list is first filled
    void SetCount(int dataCnt, bool isNew); // sizes the content; new data begins at the first entry
    void LayRows(int line);                 // fills all, from that line on
    void Refresh(bool onlyShown);           // fills them again with what they hold
    bool IsPrepared() const { return Length() > 0; }
    float Length() const { return isAcross ? itemSize.X : itemSize.Y; } // of a line, the way the list moves
    float Pitch() const { return Length() + fSpacing - fOverlap; }      // from one line to the next
    float ViewLength() const;
    float OffsetRange() const; // how far the content can move
    float Offset() const;      // how far it has moved
    void MoveContentTo(float offset);

    const bool isAcross;
    Vector2 itemSize;               // none until the rows are measured
    int DataCnt = 0, full_line = 0; // entries, and the lines that they fill
    int firstLine = 0;              // the line that the first rows hold

private:
    enum class Change { None, View, Rows };
    Change Fit();     // brings size and number of the rows in line with the view
    void ShareLine(); // for RowsFill
    bool MakeRows();  // as many as the view needs; true when some were missing
    bool ShareView(); // for LinesFill; true when the lines have another length
    void MoveRows(int line);
    void ShowBar();
    void TellEnd();
    void Show(int row, int entry);
    void Place(int row, int entry);
    void Fill(int row, int entry, bool bData);
    float Across(Vector2 size) const { return isAcross ? size.Y : size.X; } // along a line, not the way the list moves
    int PoolLines() const { return list_ListItem.Count() / std::max(Cells(), 1); }
    int LastFirstLine() const { return std::max(full_line - PoolLines(), 0); }
    // Rows keep a gap from both ends of a list that moves across, as they do from its sides.
    float BeforeLines() const { return fPadTop + (isAcross ? fSpacing : 0); }
    float BehindLines() const { return fPadBot + (isAcross ? fSpacing : 0); }

    Vector2 fittedView;    // the rows are as many and as large as this view wants
    int fittedCells = 0;   // with so many in a line
    float leastLength = 0; // of a line, before it has grown
    int topRow = 0;        // which of list_ListItem comes first now
    float lastOffset = 0;
    bool isPulledOn = false; // to the end, or beyond it
};
