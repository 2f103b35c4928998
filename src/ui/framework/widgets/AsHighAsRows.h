// Makes a dialog or a small panel with a list only as high as the rows of the list need, so that a few rows don't leave
// a large empty frame. Windows that fill the screen don't use it.
//
//     panel anchor=center size=800,800 with=AsHighAsRows Least=300
//       scroll fill=40,104,40,36 ...
//
// The panel's parts follow its new height by their anchors. If it has several lists, those that are shown count. Its
// upper edge stays where it is while rows come and go, or tabs change.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ScrollView;

class AsHighAsRows : public Component {
public:
    float Least = 300;

    AsHighAsRows() : Component(Steps::EveryFrame) {}

protected:
    void Enabled() override;
    void LateStep() override;
    // Gives back the full height, as whoever fills the panel next may ask how much room there is.
    void Disabled() override;

private:
    void FindLists();
    struct Need {
        float Height = 0; // how high the panel has to be
        bool HasRows = false;
    };
    Need MeasureLists() const;
    bool IsOpening() const;
    // Where the upper edge belongs when the rows leave so much of the panel's height in the layout free.
    float UpperFor(float spare) const;
    void SetEdges(float newUpper, float newLower);

    List<Ref<ScrollView>> lists;
    float upper = 0, lower = 0; // how far these edges of the panel lie inside their places in the layout
    float shown = 0;            // seconds since the panel was opened
    float empty = 0;            // seconds without a row; more may still be loading
    int settling = 0;           // frames that the rows still need to find their places
};
