// Lists all steps of a tower and what they give. The texts of reached steps are bright.
#pragma once

#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;

class MeditationStepByStep : public UICon {
public:
    using UICon::Open;
    void Open(int iTab); // iTab: the tower, from 0
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<class InfinitScroll> _InfinitScroll;
    Ref<SceneObject> _InfoCon; // the info panel of the window, in whose place this list is shown
    Ref<Text> _Text_TabDetail;

private:
    List<int> _List_Index; // table rows of the steps, without step 0
    int _iStep = 0;        // the step that the player has reached
};
