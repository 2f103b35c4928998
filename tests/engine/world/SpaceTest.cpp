// The space of the field: tiles, colliders, the ground and the camera.
#include "EngineTest.h"

#include "engine/world/Camera.h"
#include "engine/world/Physics.h"
#include "engine/world/Terrain.h"
#include "engine/world/TileGrid.h"
#include "engine/world/Tilemap.h"

namespace {
// Sets the place and the layer before the component is added, so it finds them from its first
// moment. The position is one in the world.
template <typename T>
Ref<T> Make(const char* name, const Vector3& position = {}, const char* layer = "Default") {
    Ref<SceneObject> object = SceneObject::Create(name);
    object->SetPosition(position);
    object->Layer = Layers::Index(layer);
    return object->AddComponent<T>();
}
// Compares the distance between the points, not each coordinate, and prints both, since the bare
// length wouldn't say where they differ.
void ExpectNear(const Vector3& a, const Vector3& b, float error = 1e-3f) {
    EXPECT_LT((a - b).Length(), error) << a.X << ", " << a.Y << ", " << a.Z << " and " << b.X << ", " << b.Y << ", "
                                       << b.Z;
}
} // namespace

// All colliders here are capsules as they are made: 1 wide and 2 high.
class SpaceTest : public EngineTest {};

TEST_F(SpaceTest, TilesLieOnTheGroundAndComeBack) {
    auto grid = Make<TileGrid>("grid");
    // Cells are 1.5 wide, and their second number runs along z: 2 * 1.5 + 0.75 = 3.75 and 4 * 1.5
    // + 0.75 = 6.75.
    EXPECT_EQ(grid->CellCenter({2, 4}), Vector3(3.75f, 0, 6.75f));
    EXPECT_EQ(grid->CellCorner({2, 4}), Vector3(3, 0, 6));
    // Negative cells need rounding down: the centre of cell -1 lies at -0.75, which cutting off
    // the fraction would put into cell 0. The large ones test how far the precision of a float
    // reaches.
    for (int x : {-513, -1, 0, 1, 7, 511, 4095, 100'003})
        for (int y : {-2, 0, 333, 4095}) {
            EXPECT_EQ(grid->WorldToCell(grid->CellCenter({x, y})), Int3(x, y));
            // 0.7 is just less than the half width of 0.75, so the point stays in its cell, and
            // its height doesn't matter.
            EXPECT_EQ(grid->WorldToCell(grid->CellCenter({x, y}) + Vector3(0.7f, 30, -0.7f)), Int3(x, y));
        }
}

TEST_F(SpaceTest, ATilemapIsReadAsItIsSeen) {
    auto map = Make<Tilemap>("map");
    // The bounds are x, y, width and height, here x from -1 to 2 and y from 5 to 6. The text shows
    // the highest row first while the tiles are stored from the lowest, so the lone "#" becomes
    // tile 0. A short row is filled up with empty cells.
    ASSERT_TRUE(map->Read("bounds -1 5 4 2\ntile # Block\ntile f Safe place\nrows\n##f.\n#\n"));
    ASSERT_EQ(map->Tiles().size(), 8u);
    EXPECT_EQ(map->Tiles()[0], Tile::Named("Block"));
    EXPECT_EQ(map->Tiles()[1], nullptr);
    EXPECT_EQ(map->Tiles()[6]->Name, "Safe place");
    // Tile 6 is the third of the second stored row: (6 - 5) * 4 + (1 + 1) = 6.
    EXPECT_EQ(map->TileAt(1, 6), map->Tiles()[6]);
    // x = 3 lies just outside the bounds, which gives no tile rather than one of the next row.
    EXPECT_EQ(map->TileAt(3, 5), nullptr);
    auto copy = SceneObject::Copy(&map->Object())->GetComponent<Tilemap>();
    EXPECT_EQ(copy->Tiles(), map->Tiles());
    EXPECT_EQ(copy->CellBounds(), map->CellBounds());
    // Nothing at all, a missing number, a size too large, a sign without a tile, and a negative
    // size. A failed reading leaves the tiles as they were.
    for (const char* bad : {"", "bounds 0 0 4\nrows\n", "bounds 0 0 99999 99999\nrows\n", "bounds 0 0 1 1\nrows\nx\n",
                            "bounds 0 0 -1 1\nrows\n"}) {
        EXPECT_FALSE(map->Read(bad)) << bad;
        EXPECT_EQ(map->Tiles().size(), 8u);
    }
}

TEST_F(SpaceTest, RaysMeetTheNearestFirst) {
    auto far = Make<CapsuleCollider>("far", {0, 0, 20});
    auto near = Make<CapsuleCollider>("near", {0, 0, 5}, "Player");
    auto beside = Make<CapsuleCollider>("beside", {3, 0, 3});
    // This one and the next lie nearer than the others, one hidden with its object, one switched
    // off by itself. Neither may stop the ray.
    auto hidden = Make<CapsuleCollider>("hidden", {0, 0, 2});
    auto off = Make<CapsuleCollider>("off", {0, 0, 2});
    hidden->Object().SetActive(false);
    off->SetEnabled(false);
    Ray ray({}, Vector3::Forward);
    List<RayHit> hits = Physics::All(ray);
    // "far" was made first, so the order has to come from the distances: 5 - 0.5 and 20 - 0.5.
    ASSERT_EQ(hits.Count(), 2);
    EXPECT_TRUE(hits[0].Hit == near && hits[1].Hit == far);
    EXPECT_FLOAT_EQ(hits[0].Distance, 4.5f);
    EXPECT_FLOAT_EQ(hits[1].Distance, 19.5f);
    ExpectNear(hits[1].Normal, {0, 0, -1});
    // "near" is on another layer, so the ray goes on through it.
    EXPECT_TRUE(Physics::Nearest(ray, 100, Layers::Mask({"Default"}))->Hit == far);
    // The reach ends 0.1 before the side of the nearest one.
    EXPECT_FALSE(Physics::Nearest(ray, 4.4f));
}

TEST_F(SpaceTest, RaysFindAtOnceWhatHasMovedWithItsParent) {
    auto far = Make<CapsuleCollider>("far", {0, 0, 20});
    auto near = Make<CapsuleCollider>("near", {0, 0, 5}, "Player");
    const Ray ray({}, Vector3::Forward);
    // Asks once before anything moves, so that places remembered from this query would show as
    // wrong hits below. No frame runs in this test, so the later queries can't count on an update
    // either.
    EXPECT_TRUE(Physics::Nearest(ray));
    far->Object().SetParent(&near->Object());
    // Takes the child along, which puts both of them behind the start of the ray.
    near->Object().SetPosition({0, 0, -50});
    EXPECT_FALSE(Physics::Nearest(ray));
    near->Object().SetPosition({0, 0, 60});
    // Doubles the radius to 1, so at z = 3 the ray meets the side after 2.
    far->Object().SetLocalScale({2, 2, 2});
    far->Object().SetPosition({0, 0, 3});
    EXPECT_FLOAT_EQ(Physics::Nearest(ray)->Distance, 2);
}

TEST_F(SpaceTest, ACapsuleIsRoundOnAllSides) {
    auto capsule = Make<CapsuleCollider>("one", {10, 0, 10});
    // Lifts the capsule so that it stands on its object's position, with its foot at height 0 and
    // its top at 2.
    capsule->Center = {0, 1, 0};
    const Vector3 down{0, -1, 0}, up{0, 1, 0}, right{1, 0, 0};
    // Stands for no hit, as no distance is negative.
    constexpr float PassesBy = -1;
    struct Case {
        const char* Where;
        Vector3 From, Way;
        float Distance;
    };
    // The round ends have their centres at heights 0.5 and 1.5 and a radius of 0.5. For the
    // shoulder, 0.4 beside the axis the surface lies sqrt(0.25 - 0.16) = 0.3 above the upper
    // centre, at 1.8, so a ray from 5 goes 3.2. From the side at height 1.9 the same 0.3 is the
    // half width, which makes 9.7. A ray that starts within the capsule doesn't hit it.
    const Case cases[] = {
        {"onto its top", {10, 5, 10}, down, 3},
        {"onto its top from far above", {10, 501, 10}, down, 499},
        {"against its foot from below", {10, -5, 10}, up, 5},
        {"onto its round shoulder", {10.4f, 5, 10}, down, 3.2f},
        {"from close above its shoulder", {10, 2, 10.3f}, down, 0.1f},
        {"against its side", {0, 1, 10}, right, 9.5f},
        {"against its shoulder from the side", {0, 1.9f, 10}, right, 9.7f},
        {"just beside it", {0, 1, 10.51f}, right, PassesBy},
        {"from within", {10, 1, 10}, right, PassesBy},
        {"away from it", {12, 1, 10}, right, PassesBy},
    };
    for (const Case& each : cases) {
        auto hit = Physics::Nearest(Ray(each.From, each.Way));
        EXPECT_NEAR(hit ? hit->Distance : PassesBy, each.Distance, 1e-3f) << each.Where;
    }
}

TEST_F(SpaceTest, TheGroundBelowIsFoundWithinReach) {
    // A terrain spreads from its position towards +x and +z, so this one covers 0 to 100 both
    // ways, and the terrace joins it at x = 100.
    auto flat = Make<Terrain>("flat", {0, 0.5f, 0}, "Terrain");
    flat->Size = {100, 100};
    auto terrace = Make<Terrain>("terrace", {100, 8, 0}, "Terrain");
    terrace->Size = {20, 20};
    Make<CapsuleCollider>("roof", {50, 10, 50});
    uint32_t terrain = Layers::Mask({"Terrain"});
    EXPECT_EQ(Physics::HeightBelow({50, 100, 50}, 150, terrain), 0.5f);
    EXPECT_EQ(Physics::HeightBelow({110, 100, 10}, 150, terrain), 8);
    // The ground lies 99.5 below, just out of reach.
    EXPECT_EQ(Physics::HeightBelow({50, 100, 50}, 99, terrain), std::nullopt);
    EXPECT_EQ(Physics::HeightBelow({-1, 100, 50}, 150, terrain), std::nullopt);
    // With all layers the roof counts too: its centre is at 10 and its top at 11.
    EXPECT_EQ(Physics::HeightBelow({50, 100, 50}, 150, Physics::AllLayers), 11);
    EXPECT_EQ(Physics::Below({50, 100, 50}, 150, terrain)->Point, Vector3(50, 0.5f, 50));
    // Falls by 20 while it goes 20 to the right and so meets the terrace at x = 110. The next ray
    // is at height 8 over x = 80, where there is no terrace yet, and falls on to the flat ground.
    EXPECT_NEAR(Physics::Nearest(Ray({90, 28, 10}, {1, -1, 0}), 1000, terrain)->Point.X, 110, 1e-3f);
    EXPECT_EQ(Physics::Nearest(Ray({60, 28, 10}, {1, -1, 0}), 1000, terrain)->Object->Name(), "flat");
}

TEST_F(SpaceTest, TriggersTellWhoComesAndGoes) {
    auto zone = Make<CapsuleCollider>("zone");
    zone->IsTrigger = true;
    zone->Radius = 5;
    auto walker = Make<CapsuleCollider>("walker", {30, 0, 0}, "Player");
    std::string told;
    // The signs tell who heard what: + and - are the zone's handlers, > is the walker's. An
    // ordinary collider is told about the trigger it enters, too.
    zone->Entered.Add([&](Collider& other) { told += "+" + other.Object().Name(); });
    zone->Left.Add([&](Collider& other) { told += "-" + other.Object().Name(); });
    walker->Entered.Add([&](Collider& other) { told += ">" + other.Object().Name(); });
    App::RunFrames(2);
    EXPECT_EQ(std::exchange(told, ""), "");
    EXPECT_FALSE(Physics::Nearest(Ray({0, 50, 0}, {0, -1, 0}))); // rays pass through triggers
    walker->Object().SetPosition({2, 0, 0});
    // Three frames, but the entry is told once and not in each of them.
    App::RunFrames(3);
    EXPECT_EQ(std::exchange(told, ""), "+walker>zone");
    // Hiding the walker counts as leaving, and showing it again on the same spot as a new entry.
    walker->Object().SetActive(false);
    App::RunFrames(2);
    EXPECT_EQ(std::exchange(told, ""), "-walker");
    walker->Object().SetActive(true);
    App::RunFrames(1);
    EXPECT_EQ(std::exchange(told, ""), "+walker>zone");
    // A destroyed collider isn't told as leaving, so handlers of Left can't count on hearing of
    // everyone who entered.
    SceneObject::Destroy(&walker->Object());
    App::RunFrames(3);
    EXPECT_EQ(told, "");
}

TEST_F(SpaceTest, TheCameraOfTheFieldLooksDownOnItsRig) {
    Ref<Camera> field = CreateFieldCamera();
    // The camera is a child of the rig, so moving the rig is all it takes to move the view.
    Ref<SceneObject> rig = field->Object().Parent();
    rig->SetPosition({100, 2, 50});
    // The rig is seen a little below the middle: the camera's view is a little less steep than the line to the rig.
    Vector3 seen = field->WorldToViewport(rig->Position());
    EXPECT_NEAR(seen.X, 0.5f, 1e-4f);
    EXPECT_NEAR(seen.Y, 0.5f, 0.05f);
    EXPECT_NEAR(seen.Z, field->Object().LocalPosition().Length(), 0.1f) << "its distance from the rig";
    // The camera looks towards +x +z. What is further away is seen higher up, and +x -z leads to the right.
    EXPECT_GT(field->WorldToScreen({103, 2, 53}).Y, field->WorldToScreen({100, 2, 50}).Y);
    EXPECT_GT(field->WorldToScreen({103, 2, 47}).X, field->WorldToScreen({100, 2, 50}).X);
    EXPECT_LT(field->WorldToViewport({60, 60, 10}).Z, 0) << "behind it";
}

TEST_F(SpaceTest, APointOfTheScreenLeadsBackToItsPlace) {
    Ref<Camera> field = CreateFieldCamera();
    field->Object().Parent()->SetPosition({100, 2, 50});
    // Turned about all three axes, so that two swapped or mirrored ones couldn't cancel each other
    // out.
    auto flat = Make<Camera>("flat", {3, 4, 5});
    flat->IsOrthographic = true;
    flat->Object().SetRotation(Quaternion::Euler(20, 130, 10));
    for (const Ref<Camera>& camera : {field, flat})
        for (Vector3 point : {Vector3(0, 0, 10), Vector3(1919, 1079, 60), Vector3(700, 300, 2)}) {
            const Vector2 screen = Camera::ScreenSize();
            // The points are given in pixels with their depth as Z. ToWorld takes shares of the
            // screen, so x and y are divided first; WorldToScreen has to give the pixels and the
            // depth back.
            const Vector3 place = Camera::View(*camera).ToWorld({point.X / screen.X, point.Y / screen.Y, point.Z});
            ExpectNear(camera->WorldToScreen(place), point, 0.05f);
            // Wherever one goes along the ray, the pixel stays the same. The depth differs, so it
            // is left out of the comparison.
            Ray ray = camera->ScreenRay(point.XY());
            ExpectNear(camera->WorldToScreen(ray.At(25)).XY(), point.XY(), 0.05f);
        }
}

TEST_F(SpaceTest, TheMainCameraIsTheChosenOneOrElseTheTaggedOne) {
    auto tagged = Make<Camera>("tagged"), chosen = Make<Camera>("chosen");
    EXPECT_TRUE(Camera::Main() == nullptr);
    // The tag is set after the camera was made, so Main can't rely on what it found before.
    tagged->Object().Tag = "MainCamera";
    EXPECT_TRUE(Camera::Main() == tagged);
    Camera::SetMain(chosen);
    EXPECT_TRUE(Camera::Main() == chosen);
    SceneObject::Destroy(&chosen->Object());
    // Once the destruction has taken effect, the choice is void and the tag decides again.
    App::RunFrame(0);
    EXPECT_TRUE(Camera::Main() == tagged);
}
