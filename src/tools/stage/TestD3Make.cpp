/*
 * Builds a small wooded map with one running figure and shows the chosen class and gender on it.
 * Created makes the scene, then Open sets up the buttons and the first choice. A press on a class
 * button goes up to the tool's SelectJob, which changes the buttons and the stored class;
 * SelectGender does the same for the gender. Both ways end in SetInfo, which renews the display
 * from these two fields, so they must be set before it runs, and the model socket must exist by
 * then.
 */
#include "tools/stage/TestD3Make.h"

#include "engine/SceneObject.h"
#include "engine/draw/ArtPen.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "game/GameMain.h"
#include "game/texts/ClassTexts.h"
#include "game/texts/Words.h"
#include "map/MapObject.h"
#include "protocol/enums/World.h"
#include "world/Model.h"
#include "world/ModelSocket.h"

COMPONENT(Test3DMakeButton, Component, FIELDS(images, Objects, Text_Name), ACTIONS(ClickJob))
COMPONENT(TestD3Make, ToolStage,
          FIELDS(SelectJobButton, Button_Gender_Man, Button_Gender_Woman, Image_Job, Image_JobMaterial, Text_Job,
                 Text_Man, Text_Woman, Text_CharAblilty_Detail, InputBg),
          ACTIONS(SelectGender, CreateChar))

namespace {
// The classes in their order. This draft was never finished for the last two. What they lack is null here, and stays on
// the screen as the class chosen before has shown it.
struct ClassToMake {
    const char* Ability; // the last part of the text key of its description
    const char* Key;     // the text key of its name; without one it has no sign and backdrop either
    uint32_t Backdrop;
};
constexpr ClassToMake ClassesToMake[] = {{"Geom", "TestD3Make.SetInfo.115.33", 0x34578F},
                                         {"Do", "TestD3Make.SetInfo.122.33", 0x2F6F52},
                                         {"Chang", "TestD3Make.SetInfo.129.33", 0x6A4690},
                                         {"Jo", "TestD3Make.SetInfo.136.33", 0xA2672A},
                                         {"Jo", "TestD3Make.SetInfo.143.33", 0x3E8A90},
                                         {nullptr, "SYSTEM.BASIC.JOB.FIGHTER", 0x3E8A90},
                                         {nullptr, nullptr, 0}};

constexpr int StandsAt = 40; // the place of the figure on both axes, in tiles

// Behind the figure there are woods, with bushes at their edge.
char TileAt(int x, int y) {
    // WoodsEnd is 75 and BushesBegin 72, while the figure stands at 40 + 40 = 80, on open grass.
    // Tile (30, 45) has distance 75 and chance 705 % 5 = 0, so it gets a bush; (37, 37) has
    // distance 74 and chance 666 % 5 = 1, so it gets a 'B'.
    constexpr int WoodsEnd = 2 * StandsAt - 5, BushesBegin = WoodsEnd - 3; // the distance of their edge, as x + y
    const int distance = x + y, chance = (x * 7 + y * 11) % 5;             // chance looks like a random number
    if (distance > WoodsEnd || chance > 2) return '.';
    if (distance > BushesBegin && chance == 0) return 'b';
    return chance == 1 ? 'B' : 'P';
}
std::string MeadowInWoods() {
    constexpr int side = 48;
    // The letters declared here must match those that TileAt returns; '.' has no declaration.
    std::string map = fmt::format("bounds 0 0 {} {}\ntile P Block, Grass Pine\ntile B Block, Grass BlossomTree\n"
                                  "tile b Block, Grass Bush\nrows\n",
                                  side, side);
    // The rows are written from y = 47 down to y = 0, so the first row of the text is the far end
    // of the y axis.
    for (int y = side - 1; y >= 0; --y) {
        for (int x = 0; x < side; ++x) map += TileAt(x, y);
        map += '\n';
    }
    return map;
}

const ClassToMake& ClassOf(SelectedJob job) {
    // Classes count from 1 and rows from 0. A value outside the table, such as 0 or 8, falls back
    // to the first row.
    const int place = ToInt(job) - 1;
    return ClassesToMake[place >= 0 && place < static_cast<int>(std::size(ClassesToMake)) ? place : 0];
}
} // namespace

void Test3DMakeButton::Init(SelectedJob job, bool bSelect) {
    myType = job;
    for (const Ref<Image>& image : images) image->SetSpriteName(ClassTexts::Of(ToInt(job))->Icon);
    Text_Name->SetText(Game().GetJobString(ToInt(job)));
    OnSelectButton(bSelect);
}
void Test3DMakeButton::OnSelectButton(bool bSelect) {
    enum { WhileNotChosen, WhileChosen };
    Objects[WhileNotChosen]->SetActive(!bSelect);
    Objects[WhileChosen]->SetActive(bSelect);
}
void Test3DMakeButton::ClickJob() {
    // The button has no reference to its tool and finds it among its parents, so it must lie
    // beneath the tool in the hierarchy.
    Object().GetComponentInParent<TestD3Make>()->SelectJob(ToInt(myType));
}

void TestD3Make::Created() {
    // The base class makes Stage and Eye, which everything below uses, so it has to come first.
    ToolStage::Created();
    MapObject::Make(0, MeadowInWoods(), Stage);
    const Ref<SceneObject> figure = SceneObject::Create("Model", Stage);
    // 1.5 units times 40 tiles puts the figure at (60, 0, 60) within the stage.
    figure->SetLocalPosition(Vector3(1, 0, 1) * (TileSide * StandsAt));
    _CharacterModelSocket = figure->AddComponent<ModelSocket>();
    Eye->FieldOfView = 30;
    // The camera stands on the diagonal towards higher x and z, so it looks past the figure to the
    // woods at the lower coordinates.
    Eye->Object().SetPosition(figure->Position() + Vector3(3.4f, 4.2f, 3.4f));
    Eye->Object().LookAt(figure->Position() + Vector3(0, 0.9f, 0));
    // A turn of 45 degrees points the figure along the diagonal on which the camera stands.
    figure->SetRotation(Quaternion::Euler(0, 45, 0));
}

void TestD3Make::Open() {
    for (int i = 0; i < SelectJobButton.Count(); ++i)
        SelectJobButton[i]->Init(static_cast<::SelectedJob>(i + 1), false);
    // Sets the first class directly, because SelectJob returns at once for a class that is already
    // stored. SelectGender then calls SetInfo, which fills the display.
    SelectedJob = ::SelectedJob::SWORDMAN;
    SelectJobButton[0]->OnSelectButton(true);
    SelectGender(PCSex::Man);
}

void TestD3Make::SelectJob(int job) {
    if (job == ToInt(SelectedJob)) return;
    // The old button must be switched off before SelectJob_Open overwrites SelectedJob. Going from
    // class 1 to class 3 turns button 0 off and button 2 on.
    SelectJobButton[ToInt(SelectedJob) - 1]->OnSelectButton(false);
    SelectJob_Open(job);
}
void TestD3Make::SelectJob_Open(int job) {
    SelectJobButton[job - 1]->OnSelectButton(true);
    SelectedJob = static_cast<::SelectedJob>(job);
    SetInfo();
}

// Doesn't return early for the gender already stored: Open passes the default one and relies on
// SetInfo being called.
void TestD3Make::SelectGender(PCSex gender) {
    Gender = gender;
    const bool isMan = gender == PCSex::Man;
    Button_Gender_Man->SetSpriteName(isMan ? "Icon_Man_02" : "Icon_Man_01");
    Button_Gender_Woman->SetSpriteName(isMan ? "Icon_Woman_01" : "Icon_Woman_02");
    Text_Man->SetColor({0.42f, 0.95f, 0.97f, isMan ? 1 : 0.8f});
    Text_Woman->SetColor({1, 0.6f, 0.72f, isMan ? 0.8f : 1});
    SetInfo();
}

void TestD3Make::SetInfo() {
    const ClassToMake& shown = ClassOf(SelectedJob);
    const ClassTexts& texts = *ClassTexts::Of(ToInt(SelectedJob));
    if (shown.Key) {
        Image_Job->SetSpriteName(texts.Icon);
        Image_JobMaterial->SetColor(Hex(shown.Backdrop));
        Text_Job->SetText(Words(shown.Key));
    }
    CharAbliltySet(SelectedJob);
    // The model's name is the class's model text with a suffix for the gender: "Sword" and a woman
    // would give "Sword_f". Each call makes a new model, so the running animation is set again
    // after it.
    _CharacterModelSocket->SetToolModel(
        MakeModel(MODEL_TYPE::PC, fmt::format("{}_{}", texts.Model, Gender == PCSex::Woman ? "f" : "m")));
    _CharacterModelSocket->SetAnimation("Run");
    _CharacterModelSocket->SetRun(true);
    _CharacterModelSocket->SetRunType(ModelSocket::Runs);
}
void TestD3Make::CharAbliltySet(::SelectedJob job) {
    // The first class gives the key "UI.BUFF.CharAblilty.MSG.Geom".
    if (const char* ability = ClassOf(job).Ability)
        Text_CharAblilty_Detail->SetText(Words(std::string("UI.BUFF.CharAblilty.MSG.") + ability));
}

void TestD3Make::CreateChar() {
    InputBg->SetText("");
}
