// The frames that mark what is chosen, and tabs that scroll into view.
#include "ui/framework/SelectionFrames.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/rules/EffectKinds.h"
#include "map/EffectEndEvent.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/Scrolling_Text.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/items/ShowFuntion.h"
#include "world/field/GOPoolManager.h"

void LayFrame(SceneObject& frame, SceneObject& target, Vector2 beyond) {
    frame.SetParent(&target, Keep::Local);
    frame.SetLocalPosition(Vector3::Zero);
    frame.SetLocalScale(Vector3::One);
    if (RectTransform* place = frame.Rectangle()) place->Stretch({-beyond.X, -beyond.Y, -beyond.X, -beyond.Y});
    frame.SetActive(true);
}
bool LayFrame(Ref<SceneObject>& frame, int kind, const Ref<SceneObject>& target, Vector2 beyond) {
    if (!frame) {
        const Ref<EffectEndEvent> taken = Game().OutPoolEffect_UI_ListItem(kind, target);
        if (!taken) return false;
        frame = &taken->Object();
    }
    LayFrame(*frame, *target, beyond);
    return true;
}

void PutIntoRow(SceneObject& frame, SceneObject& row, bool isChosen) {
    const bool isHere = frame.Parent().Get() == &row;
    if (!isChosen) {
        if (isHere) frame.SetActive(false);
        return;
    }
    if (!isHere) frame.SetParent(&row, Keep::Local);
    frame.SetLocalScale(Vector3::One);
    frame.Rectangle()->Stretch();
    frame.SetSiblingIndex(1);
    frame.SetActive(true);
}

void SelectionFrames::Park(const Ref<SceneObject>& frame) {
    if (!frame) return;
    frame->SetParent(&UIManager::instance->Object(), Keep::Local);
    frame->SetLocalPosition(Vector3::Zero);
    frame->SetActive(false);
}

void SelectionFrames::Select_Tab(const Ref<SceneObject>& objTab) {
    if (!objTab) return Park(Image_Select_Tab);
    if (!LayFrame(Image_Select_Tab, RowEffect::SelectedTab, objTab)) return;
    Image_Select_Tab->SetAsFirstSibling();
    Restart(Image_Select_Tab);
}

void SelectionFrames::Select_ListItemT(const Ref<SceneObject>& objTab, FrameLies lies) {
    if (!CheckParent_Select_ListItem(objTab)) LeaveRow();
    if (!objTab) return Park(Image_Select_ListItem);
    if (!LayFrame(Image_Select_ListItem, RowEffect::Select, objTab)) return;
    if (lies == FrameLies::Above)
        Image_Select_ListItem->SetAsLastSibling();
    else
        Image_Select_ListItem->SetAsFirstSibling();
    ShowWholeName(objTab);
}

void SelectionFrames::Select_ListItem(const Ref<SceneObject>& objTab) {
    if (objTab) {
        Select_ListItemT(objTab, FrameLies::Above);
        ShowFuntion();
    } else {
        LeaveRow();
        ReturnFrame(Image_Select_ListItem);
    }
}

// --- The name in the chosen row

void SelectionFrames::Select_ScrollingText(const Ref<Text>& tempText, int iLimitCnt) {
    if (!Select_ListItem_ScrollingText)
        Select_ListItem_ScrollingText = UIManager::instance->Object().AddComponent<Scrolling_Text>();
    if (tempText)
        Select_ListItem_ScrollingText->Start_Scrolling(tempText, iLimitCnt);
    else
        Select_ListItem_ScrollingText->End_Scrolling();
}
void SelectionFrames::ShowWholeName(const Ref<SceneObject>& row) {
    const Ref<Mask> box = row->GetComponentInChildren<Mask>();
    const Ref<Text> name = box ? box->Object().GetComponentInChildren<Text>() : nullptr;
    if (!name || name->PreferredWidth() <= 0) return;
    const float fits = box->GetComponent<RectTransform>()->Width() / name->PreferredWidth();
    Select_ScrollingText(name, static_cast<int>(static_cast<float>(Utf16Length(name->PlainText())) * fits));
}
void SelectionFrames::LeaveRow() {
    const Ref<SceneObject> row = Image_Select_ListItem ? Image_Select_ListItem->Parent() : nullptr;
    const Ref<Text> name = Select_ListItem_ScrollingText ? Select_ListItem_ScrollingText->Selected() : nullptr;
    if (row && name && name->Object().IsChildOf(*row)) Select_ListItem_ScrollingText->End_Scrolling();
}

// --- Books, and the tag on the chosen item

void SelectionFrames::FrameBook(Ref<SceneObject>& frame, int kind, const Ref<SceneObject>& cell) {
    if (!cell) return Park(frame);
    constexpr Vector2 InsideCell{-45, -80};
    if (LayFrame(frame, kind, cell, InsideCell)) frame->SetAsLastSibling();
}
void SelectionFrames::Select_DogamItem(const Ref<SceneObject>& objTab) {
    FrameBook(Image_Select_DogamItem, RowEffect::SelectedBook, objTab);
}
void SelectionFrames::Complete_DogamItem(const Ref<SceneObject>& objTab) {
    FrameBook(Image_Complete_DogamItem, RowEffect::BookComplete, objTab);
}

void SelectionFrames::Select_ShowFuntion(const Ref<SceneObject>& objTab) {
    Ref<SceneObject> frame = Image_ShowFuntion ? &Image_ShowFuntion->Object() : nullptr;
    if (!objTab) {
        ReturnFrame(frame);
        Image_ShowFuntion = nullptr;
        return;
    }
    if (!LayFrame(frame, RowEffect::SelectedFunction, objTab, {0, 0})) return;
    Image_ShowFuntion = frame->GetComponent<Image>();
    if (Ref<SceneObject> label = frame->FindBelow("Text")) Text_ShowFuntion = label->GetComponent<Text>();
}

void SelectionFrames::ReturnFrame(Ref<SceneObject>& frame) {
    if (frame && Game().EffectPoolManager) Game().EffectPoolManager->Pool(frame);
    frame = nullptr;
}

bool SelectionFrames::CheckParent_Select_ListItem(const Ref<SceneObject>& tran) {
    return Image_Select_ListItem && Image_Select_ListItem->Parent() == tran;
}
void SelectionFrames::FrameListItem(const Ref<SceneObject>& row, bool isChosen) {
    if (isChosen)
        Select_ListItem(row);
    else if (CheckParent_Select_ListItem(row))
        Select_ListItem(nullptr);
}

// --- Tabs come into view

namespace {
// The scroll view that a row of tabs lies in. Layouts place it three levels above each tab.
Ref<ScrollView> ViewAround(const SceneObject& tab) {
    constexpr int Levels = 3;
    Ref<SceneObject> holder = tab.Parent();
    for (int level = 1; level < Levels && holder; ++level) holder = holder->Parent();
    return holder ? holder->GetComponent<ScrollView>() : nullptr;
}
// How far a tab has to move until it is wholly in view. `distance`: from the middle of the view to that of the tab.
float NeededWay(float distance, float view, float length) {
    return std::copysign(std::max(std::fabs(distance) - (view - length) / 2, 0.f), distance);
}
} // namespace

void SelectionFrames::ScrollToSelectedTab(const Ref<RectTransform>& target, bool scrollToFirst) {
    const Ref<ScrollView> scroll = ViewAround(target->Object());
    if (!scroll) return Log::Error("target의 3번째 부모에 ScrollRect가 있어야 합니다");
    if (scrollToFirst && !scroll->Vertical) return Log::Error("가로 스크롤일때 첫번째로 가는거는 아직 미구현");
    const RectTransform &view = *scroll->Viewport, &content = *scroll->Content;
    const auto middle = [&](const RectTransform& rectangle) {
        const auto corners = rectangle.WorldCorners();
        return content.Object().ToLocal((corners[0] + corners[2]) / 2);
    };
    Vector3 way = middle(*target) - middle(view);
    if (scrollToFirst) {
        const float hiddenBelow = scroll->VerticalPosition() * (content.Height() - view.Height());
        way.Y -= (view.Height() - target->Height()) / 2;
        if (way.Y < 0) way.Y = -std::min(-way.Y, hiddenBelow);
    } else {
        way.X = NeededWay(way.X, view.Width(), target->Width());
        way.Y = NeededWay(way.Y, view.Height(), target->Height());
    }
    const Ref<SceneObject> moved(&content.Object());
    Tween::MoveLocalTo(moved, moved->LocalPosition() - Vector3(way.X, way.Y), 0.5f).With(Ease::InOutSine);
}

// Tabs and rows that are made by copying the first one, as many as are needed.
Ref<SceneObject> SelectionFrames::CloneTab(const Ref<SceneObject>& first) {
    Ref<SceneObject> copy = SceneObject::Copy(first, first->Parent());
    copy->SetActive(true);
    return copy;
}

void SelectionFrames::CheckAndCreateTab(List<Ref<SceneObject>>& list, int index) {
    while (list.Count() < index + 1) list.Add(CloneTab(list[0]));
}

void SelectionFrames::ActiveTab(List<Ref<SceneObject>>& list, int deactiveStartIdx) {
    for (int i = 0; i < list.Count(); ++i) list[i]->SetActive(i < deactiveStartIdx);
}
