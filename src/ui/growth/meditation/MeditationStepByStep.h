// All steps of a tower with what they give; those that are reached are bright.
#pragma once

#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;

class MeditationStepByStep : public UICon {
public:
    using UICon::Open;
    void Open(int iTab);
    void Close() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<class InfinitScroll> _InfinitScroll;
    Ref<SceneObject> _InfoCon; // of the window; it is hidden meanwhile
    Ref<Text> _Text_TabDetail;

private:
    List<int> _List_Index; // the rows of its steps but the first
    int _iStep = 0;
};
