// The base of tests of lists: a window on the screen, whose lists a test drags and presses as a player does.
#pragma once

#include "EngineTest.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class TestRow : public ListItem {
public:
    Ref<Text> Text_Name;
    int Shown = -1;
    static inline int Pressed = -1; // the entry that was pressed last
    void ClickListItem() override { Pressed = Shown; }
};

class TestListWindow : public UICon {
public:
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override {
        auto row = listItem.As<TestRow>();
        row->Shown = listArr;
        row->Text_Name->SetText(fmt::format("{}{}", Prefix, listArr));
        Asked.push_back(listArr);
        LastType = type;
        LastData = bData;
    }
    std::string Prefix = "Row ";
    std::vector<int> Asked;
    int LastType = -1;
    bool LastData = false;
};

class ListFixture : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        TestRow::Pressed = -1;
        Input::SetScreenSize({1920, 1080});
        canvas = SceneObject::Create("Canvas");
        canvas->AddComponent<Canvas>();
        Templates::SetLayout("TestRow", "TestRow height=100\n  Text_Name fill=20,0,20,0\n");
    }
    Ref<SceneObject> Build(const std::string& layout) {
        Templates::SetLayout("Test", layout);
        return Templates::Make("Test", canvas);
    }
    // The entries that the player sees in a list, from top to bottom.
    template <typename Row = TestRow>
    static std::vector<int> SeenRows(const Ref<SceneObject>& list) {
        std::map<float, int, std::greater<>> seen; // by the rows' upper edges, from the top down
        auto view = list->FindChild("Viewport")->GetComponent<RectTransform>()->WorldCorners();
        for (const Ref<Row>& row : list->template GetComponentsInChildren<Row>()) {
            auto corners = row->Object().Rectangle()->WorldCorners();
            if (corners[1].Y > view[0].Y + 1 && corners[0].Y < view[1].Y - 1) seen[corners[1].Y] = row->Shown;
        }
        std::vector<int> entries;
        for (auto& [top, entry] : seen) entries.push_back(entry);
        return entries;
    }
    Ref<SceneObject> canvas;
};
