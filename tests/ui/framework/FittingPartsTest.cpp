// Small parts that fit themselves to something: panels to their rows, and full windows to the screen.
#include "ui/framework/SmallPartsFixture.h"

#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Renderer.h"
#include "ui/framework/widgets/AdjustOrder.h"

using FittingPartsTest = SmallPartsFixture;

TEST_F(FittingPartsTest, APanelIsAsHighAsItsRowsAndKeepsItsUpperEdgeWhileItIsUsed) {
    // The scroll leaves 50 free above and below, so the panel needs 100 for each row and 100 more:
    // 3 rows give 400, 1 row gives 200. Nine would give 1000, but the drawn 600 is the limit.
    const Ref<SceneObject> made = Lay("  box name=Panel anchor=center size=300,600 with=AsHighAsRows Least=100\n"
                                      "    scroll fill=0,50,0,50 gap=0\n      box x9 name=Row height=100\n");
    const RectTransform& panel = *made->FindBelow("Panel")->Rectangle();
    // The panel is anchored to the center, so its upper edge is its position plus half its height.
    const auto top = [&] { return panel.AnchoredPosition().Y + panel.Height() / 2; };
    const Ref<SceneObject> rows = made->FindBelow("Row")->Parent();
    const auto show = [&](int count) {
        // The layout makes nine rows once. Showing a number of them only switches the first ones
        // on and the rest off.
        for (int i = 0; i < rows->ChildCount(); ++i) rows->Child(i)->SetActive(i < count);
        App::RunFrames(3);
    };
    EXPECT_EQ(panel.Height(), 600); // the layout's height is the greatest one; more rows can be scrolled
    show(3);
    EXPECT_EQ(panel.Height(), 400);
    // A panel that has just opened is centered at its new height: 400 / 2 = 200.
    EXPECT_EQ(top(), 200); // the panel has just opened
    Pass(1);
    show(1);
    EXPECT_EQ(panel.Height(), 200);
    // After a second of use the upper edge is held. The height of 200 would put it at 100 if the
    // panel stayed centered.
    EXPECT_EQ(top(), 200);
    show(0);
    EXPECT_EQ(panel.Height(), 200); // the panel stays higher for a moment, as other rows may be coming
    Pass(1);
    // With no rows, only the two margins of 50 are left, which is also the value of Least.
    EXPECT_EQ(panel.Height(), 100);
    show(9);
    EXPECT_EQ(panel.Height(), 600);
    // With its upper edge still at 200, a panel of 600 would end at -400. It moves back to its
    // drawn place, from 300 to -300.
    EXPECT_EQ(top(), 300); // there was no more room below the panel
}

TEST_F(FittingPartsTest, AFullWindowReachesTheEdgesOfEveryScreen) {
    constexpr Vector2 DrawnScreen{1920, 1080};          // the size for which the layouts are made
    constexpr int Margin = 24;                          // below the page
    constexpr int DrawnWidth = 1856, DrawnHeight = 874; // of the page
    // Both pages are drawn in the same place by different ways: the first lies 116 + 66 = 182
    // below the top, inside a box with margins, the older one has 182 written directly. Below both
    // remain 1080 - 182 - 874 = 24.
    const Ref<SceneObject> made = Lay(fmt::format("  box name=Window fill=0 with=FillsScreen\n"
                                                  "    box name=Inside fill=32,116,32,{0}\n"
                                                  "      panel name=Page at=0,66 size={1},{2}\n"
                                                  "        text name=Heading at=20,20 size=400,50\n"
                                                  "        scroll name=Rows at=20,90 size=1816,684\n"
                                                  "        button name=Buy at=20,780 size=200,74\n"
                                                  "  box name=OlderWindow fill=0 with=FillsScreen\n"
                                                  "    image name=Ground fill=0 sprite=BG_Window\n"
                                                  "    panel name=OlderPage at=32,182 size={1},{2}\n",
                                                  Margin, DrawnWidth, DrawnHeight));
    const auto box = [&](const char* name) {
        const Rect onScreen = made->FindBelow(name)->Rectangle()->ScreenBox();
        // ScreenBox is in pixels. Divided by the scale, it can be compared with the numbers of the
        // layout on every screen.
        const float scale = Screen->ScaleFactor();
        return Rect{onScreen.X / scale, onScreen.Y / scale, onScreen.Width / scale, onScreen.Height / scale};
    };
    const auto top = [](const Rect& of) { return of.Y + of.Height; };
    struct Case {
        Vector2 Pixels, Units;
    };
    // Units is the size of the screen in layout units. 1024 pixels for 1920 units make 768 pixels
    // 1440 units, and 720 pixels for 1080 units make 1600 pixels 2400 units. The first size comes
    // again at the end, to show that the window returns to its drawn size after the others.
    for (const auto& [pixels, units] : {Case{{1280, 720}, DrawnScreen}, Case{{1024, 768}, {1920, 1440}},
                                        Case{{1600, 720}, {2400, 1080}}, Case{{1280, 720}, DrawnScreen}}) {
        Input::SetScreenSize(pixels);
        // Wide screens are scaled by their height, others by their width.
        Screen->SetMatch(units.X > DrawnScreen.X ? 1 : 0);
        App::RunFrames(2);
        const Rect page = box("Page");
        // The page keeps its width and stays in the middle: on 2400 units, (2400 - 1856) / 2 = 272
        // are free on each side.
        EXPECT_NEAR(page.X, (units.X - DrawnWidth) / 2, 0.1);
        EXPECT_NEAR(page.Y, Margin, 0.1);
        // At 1440 units the page is 360 higher than drawn, 1234 instead of 874.
        EXPECT_NEAR(page.Height - DrawnHeight, units.Y - DrawnScreen.Y, 0.1) << "it gets all the height that is more";
        EXPECT_EQ(box("OlderPage"), page);
        EXPECT_NEAR(box("Ground").Width, units.X, 0.1);
        // What is inside the page keeps its distance from the nearer edge.
        EXPECT_NEAR(top(page) - top(box("Heading")), 20, 0.1);
        // The button was drawn with its lower edge at 780 + 74 = 854 of 874, so it stays 20 above
        // the lower edge of the page.
        EXPECT_NEAR(box("Buy").Y - page.Y, 20, 0.1);
        // The rows end at 90 + 684 = 774 of 874, so the 100 below them stay free and the list
        // takes the added height.
        EXPECT_NEAR(box("Rows").Y - page.Y, 100, 0.1);
    }
}

TEST_F(FittingPartsTest, ASpriteFollowsTheRectangleAroundIt) {
    const Ref<SceneObject> around = Lay("  box name=Around size=300,200\n"
                                        "    box name=Picture with=SpriteRenderer,SpriteMaskSetter,Rotate Sprite=Slot "
                                        "Size=3,4 _IsUpdate=true\n")
                                        ->FindBelow("Around");
    const Ref<SceneObject> picture = around->FindBelow("Picture");
    App::RunFrames(2);
    // The sprite of 3 by 4 is stretched to 300 by 200: 300 / 3 = 100 and 200 / 4 = 50. At a width
    // of 600, the first factor becomes 200.
    EXPECT_EQ(picture->LocalScale(), Vector3(100, 50, 1));
    around->Rectangle()->SetWidth(600);
    App::RunFrames(4);
    EXPECT_EQ(picture->LocalScale(), Vector3(200, 50, 1));
    const float before = picture->Rotation().EulerAngles().Y;
    Pass(0.5);
    // That is about 100 degrees a second. The plain difference holds only while the angle stays
    // below a full turn.
    EXPECT_NEAR(picture->Rotation().EulerAngles().Y - before, 50, 4);
}

TEST_F(FittingPartsTest, ItIsAsHighAsWhatIsAroundItButNoHigherThanAScreen) {
    const Ref<SceneObject> made = Lay("  box name=Around anchor=center size=300,700\n"
                                      "    box name=Inside anchor=center size=200,50 with=HeightSizeController\n");
    const RectTransform& inside = *made->FindBelow("Inside")->Rectangle();
    App::RunFrames(2);
    // Only the height is taken from the box around it. The width of 200 stays as drawn.
    EXPECT_EQ(inside.MeasuredSize(), Vector2(200, 700));
    made->FindBelow("Around")->Rectangle()->SetMeasuredSize({300, 1300});
    Input::SetScreenSize({1600, 1000});
    App::RunFrames(2);
    // The surrounding 1300 are cut to 1080, which is in layout units and not the 1000 pixels of
    // this screen.
    EXPECT_EQ(inside.MeasuredSize(), Vector2(200, 1080));
}

TEST_F(FittingPartsTest, TheInterfaceKeepsClearOfBars) {
    Input::SetScreenSize({2400, 1080});
    const Ref<SceneObject> made = Lay("  box name=Fitted fill=0 with=SafeAreaFilter\n");
    EXPECT_EQ(Screen->ReferenceSize.X, 1920);
    Device().BarLeft = 100;
    Input::SetScreenSize({2400, 1000});
    App::RunFrames(2);
    // The anchor is the share of the screen that the bar covers.
    EXPECT_NEAR(made->FindBelow("Fitted")->Rectangle()->AnchorMin().X, 100 / 2400.f, 1e-5f);
    // The bar leaves 2300 of 2400 pixels. The reference width grows to 1920 * 2400 / 2300 =
    // 2003.48, so that the free part still holds 1920 units.
    EXPECT_NEAR(Screen->ReferenceSize.X, 2003.48f, 0.01f);
}

TEST_F(FittingPartsTest, ACanvasOrAnEffectLiesAboveTheCanvasAroundIt) {
    Screen->SetSortingOrder(7);
    const Ref<SceneObject> made = Lay("  box name=Inner with=Canvas,AdjustCanvasOrder targetOrder=3\n"
                                      "    box name=Effect with=MeshRenderer,AdjustLayerOrder targetOrder=2\n");
    App::RunFrames(2);
    // The order counts from the canvas around it: 7 + 3 = 10.
    EXPECT_EQ(made->FindBelow("Inner")->GetComponent<Canvas>()->SortingOrder(), 10);
    // The nearest canvas is Inner, not the screen: 10 + 2 = 12.
    EXPECT_EQ(made->FindBelow("Effect")->GetComponent<Renderer>()->SortingOrder, 12);
    // There is no canvas above this object, so the part can only report that.
    SceneObject::Create("alone")->AddComponent<AdjustLayerOrder>();
    App::RunFrames(2);
    EXPECT_TRUE(HasLogged("can't find canvas in parent"));
}
