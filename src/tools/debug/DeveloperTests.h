// Tests of the developers that take no more than a press, and perhaps some numbers. A source file of this folder has
// those of one topic, as a list of buttons:
//
//     static void PaintStones(TestPage& page) { … page.Number(0) … }
//     static const DeveloperTests stones("StoneTests", {{"팔괘석 합성 결과", ShowStonesJoined},
//                                                       {"팔괘석 칠하기", PaintStones}});
//
// "developer StoneTests" in a driver script opens and closes that page, "developer DeveloperTests" one with all topics,
// as does "시험" in the developers' panel.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class InputField;
class TestPage;
class Text;

class DeveloperTests {
public:
    struct Test {
        Test(std::string label, const std::function<void()>& run)
            : Label(std::move(label)), Run([run](TestPage&) { run(); }) {}
        Test(std::string label, std::function<void(TestPage&)> run) : Label(std::move(label)), Run(std::move(run)) {}

        std::string Label;
        std::function<void(TestPage&)> Run;
    };
    DeveloperTests(const std::string& topic, std::vector<Test> tests);
    // Makes the page of that topic on the layer; null if there is no such topic.
    static Ref<SceneObject> Open(const std::string& topic, const Ref<SceneObject>& layer);
};

// The page with the buttons of one topic. Its component is there as long as the page is open, so tests can leave
// routines and answers to it.
class TestPage : public Component {
public:
    int Number(int place) const; // what is typed into one of the two fields; 0 if it is no number
    void Tell(const std::string& result);
    void Measure(bool begins); // shows how long it takes until this is called with false

    void Show(std::vector<DeveloperTests::Test> tests);
    void Press(int test);

    List<Ref<InputField>> Input_Number;
    List<Ref<Text>> Button_Test;
    Ref<Text> Text_Result;

protected:
    void Step() override;

private:
    std::vector<DeveloperTests::Test> shown;
    bool isMeasuring = false;
    float time = 0; // seconds
};
