// People and monsters of the field: how they are drawn, and that a crowd of them holds up no frame.
#include "WaitUntil.h"
#include "art/Pixels.h"
#include "art/field/ArtKeys.h"
#include "art/field/FigureArt_Parts.h"
#include "art/field/FigurePicture.h"
#include "art/field/LandArt.h"

#include <gtest/gtest.h>

#include <map>

// Checks that figures made in pieces over several frames match those drawn in one go, that parts
// are shared only where they look alike, and that names lead to the right looks. OfCrowd() and
// FacingOf() turn a number into a look and a direction, so the same person can be asked for again
// and drawn in another way to compare. ShowCrowd() asks for pictures and returns the unfinished
// ones, which LayeredPicture::Make() works on until asking again returns none. Differing()
// forgives small differences of colour, while DrawingOf() allows none.
static int Differing(const Painter& one, const Painter& other) { // pixels
    int count = 0;
    for (int y = 0; y < one.Height(); ++y)
        for (int x = 0; x < one.Width(); ++x) {
            const Color a = one.PixelAt(x, y), b = other.PixelAt(x, y);
            // The differences of the three channels are added: 0.1 in each makes 0.3 and is
            // forgiven, 0.3 in each makes 0.9 and counts.
            count += std::abs(a.R - b.R) + std::abs(a.G - b.G) + std::abs(a.B - b.B) > 0.6f;
        }
    return count;
}

// Somebody of a crowd in which hardly two look the same.
static FigureLook OfCrowd(int number) {
    constexpr int Classes = 7, Kinds = 3; // Kinds: of each piece of clothing
    // Classes run from 1 to 7, and men and women alternate.
    FigureLook look = FigureLook::OfPlayer(number % Classes + 1, number % 2);
    look.Worn = Wear::Nothing();
    const auto piece = [](const char* name, int kind) {
        return WornPiece::Named(fmt::format("{}_{}", name, kind + 1));
    };
    // The three pieces are the digits of the number in base 3, lowest first. Number 14 is 112, so
    // it wears armor_3, hat_2 and shield_2. The clothes repeat only after 27 numbers, and then
    // with another class.
    look.Worn[WornPlace::Top] = piece("armor", number % Kinds);
    look.Worn[WornPlace::Cap] = piece("hat", number / Kinds % Kinds);
    look.Worn[WornPlace::Shield] = piece("shield", number / Kinds / Kinds % Kinds);
    look.IsRiding = number % 5 == 0;
    return look;
}
// Numbers must not be negative, as the remainder would be, too. Number 13 looks in direction 5.
static Facing FacingOf(int number) {
    constexpr int Sides = 8;
    return static_cast<Facing>(number % Sides);
}

// 7 classes times 8 directions: as 7 and 8 share no factor, each class is seen once from each
// side.
constexpr int CrowdSize = 56;
// Asks for the pictures of a crowd, and returns those that must be made.
static std::vector<LayeredPicture*> ShowCrowd(std::vector<FigurePicture>& crowd) {
    // The pointers lead into the crowd, so it must not grow or go while they are in use. It needs
    // at least CrowdSize pictures.
    std::vector<LayeredPicture*> waiting;
    for (int i = 0; i < CrowdSize; ++i)
        if (crowd[i].Show(OfCrowd(i), FacingOf(i), FigurePose::Stand, 0, 1)) waiting.push_back(&crowd[i]);
    return waiting;
}

// Figures of a crowd are made piece by piece, a part of them in each frame, and look as if they were drawn at once.
TEST(FigureArt, IsTheSameInPieces) {
    std::vector<FigurePicture> figures(CrowdSize);
    std::vector<LayeredPicture*> waiting = ShowCrowd(figures);
    EXPECT_EQ(waiting.size(), figures.size());
    int frames = 0;
    // The limit lets the test fail instead of hanging if some picture is never finished.
    for (; !waiting.empty() && frames < 50; ++frames) {
        LayeredPicture::Make(waiting, 0.01);
        // Asking again is how progress is seen: whoever is finished drops out of the list.
        waiting = ShowCrowd(figures);
    }
    EXPECT_TRUE(waiting.empty());
    EXPECT_GT(frames, 1) << "all at once holds a frame up";
    Painter whole(220, 220), pieces(220, 220);
    constexpr Vector2 Feet{110, 180};
    constexpr int AtRims = 450; // pixels at the edges that may be half a pixel off
    for (int i = 0; i < CrowdSize; ++i) {
        // Both are drawn on the same white, so that half transparent edges blend to comparable
        // colours.
        whole.Clear(Color::White);
        DrawFigure(whole, OfCrowd(i), Feet, FacingOf(i));
        pieces.Clear(Color::White);
        pieces.DrawLayered(figures[i], Feet);
        EXPECT_LT(Differing(whole, pieces), AtRims) << i;
    }
}

static std::string DrawingOf(const Puppet& puppet) {
    const PixelsRef pixels = DrawnPixels(puppet.Extent(), [&](ArtPen& pen) { puppet.Draw(pen); });
    // The place and width go in front, so equal pixels at another position count as another
    // drawing.
    std::string drawing = fmt::format("{} {} {} ", pixels->X, pixels->Y, pixels->Width);
    for (int y = 0; y < pixels->Height; ++y)
        drawing.append(reinterpret_cast<const char*>(pixels->Row(y)), static_cast<size_t>(pixels->Width) * 4);
    return drawing;
}

// People of one class who differ only in their clothes.
static std::vector<FigureLook> InAllClothes() {
    std::vector<FigureLook> people;
    using Pieces = std::vector<std::pair<WornPlace, std::string>>;
    const auto add = [&people](const Pieces& pieces) {
        // The reference is only used until the next person is added, which may move the whole
        // list.
        FigureLook& look = people.emplace_back(FigureLook::OfPlayer(FigureJob::Sword, false));
        look.Worn = Wear::Nothing();
        for (const auto& [place, name] : pieces) look.Worn[place] = WornPiece::Named(name);
    };
    for (const std::string kind : {"_1", "_2", "_3"})
        add({{WornPlace::Bottom, "trousers" + kind},
             {WornPlace::Shoes, "shoes" + kind},
             {WornPlace::Shoulders, "pauldrons" + kind},
             {WornPlace::Gloves, "gloves" + kind}});
    // Robe and skirt come alone and together, so a part that one of them changes under the other
    // can't pass with the same key.
    for (const std::string color : {"_red", "_blue"}) {
        add({{WornPlace::Bottom, "skirt" + color}});
        add({{WornPlace::Top, "robe" + color}});
        add({{WornPlace::Top, "robe" + color}, {WornPlace::Bottom, "skirt" + color}});
    }
    return people;
}

// A part is drawn once for all who have the same key for it.
TEST(FigureArt, PeopleShareOnlyPartsThatLookTheSame) {
    std::vector<FigureLook> people = InAllClothes();
    for (int i = 0; i < CrowdSize; ++i) people.push_back(OfCrowd(i));
    // A man and a woman without any clothes, for parts whose look depends on the body.
    for (const bool isWoman : {false, true}) {
        people.push_back(FigureLook::OfPlayer(FigureJob::Sword, isWoman));
        people.back().Worn = Wear::Nothing();
    }
    for (const char* name : {"Smith", "Sandalman", "Hero_Sword"}) { // the second one is barefoot
        people.push_back(FigureLook::OfPerson(name));
        people.back().Worn[WornPlace::Weapon] = WornPiece::Nothing();
    }
    // All carry the same sword, so only the class can make a difference between them.
    for (int job = FigureJob::Sword; job <= FigureJob::Gun; ++job) { // each class strikes in its own way
        people.push_back(FigureLook::OfPlayer(job, false));
        people.back().Worn[WornPlace::Weapon] = WornPiece::Named("sword_2");
    }
    for (const FigureMoment moment : {FigureMoment{FigurePose::Stand, 0}, {FigurePose::Attack, 0.5f}}) {
        // There is a new map for each moment, so drawings are only compared within one moment.
        std::map<std::pair<PersonPart, uint64_t>, std::string> drawn;
        for (const FigureLook& look : people) {
            const Posture posture = Posture::Of(look, moment);
            for (const PersonPart part : PartsInOrder(look, posture, 0)) {
                const std::string drawing = DrawingOf(PartOf(look, moment, part, 0));
                // Riding is added to the key of the part, so riders and people on foot never share
                // a drawing here.
                const auto key = std::pair(part, KeyWith(KeyOfPart(part, look, posture), look.IsRiding));
                // The first drawing for a key is stored and compared with itself. Anybody later
                // with that key gets the stored one back and must match it. Equal drawings under
                // different keys are allowed; they only cost work.
                EXPECT_TRUE(drawn.try_emplace(key, drawing).first->second == drawing) << static_cast<int>(part);
            }
        }
    }
}

TEST(FigureArt, IsMadeForAllAtOnceWhereNoFrameWaits) {
    std::vector<FigurePicture> figures(CrowdSize);
    // Without a time limit a single call has to finish the whole crowd.
    LayeredPicture::Make(ShowCrowd(figures), std::nullopt); // as for a picture file
    EXPECT_TRUE(ShowCrowd(figures).empty());
}

TEST(FigureArt, ALargeOneHoldsUpNoFrame) {
    FigurePicture boss;
    const FigureLook look = FigureLook::OfMonster("Dragon");
    // Show() returns true while the picture must still be made, hence the negation. Asking comes
    // before making, as it tells the picture what is wanted.
    const auto isShown = [&](float phase) { return !boss.Show(look, Facing::Left, FigurePose::Attack, phase, 4); };
    constexpr std::optional<double> OfAFrame = 0.01, Endless = std::nullopt;
    const auto make = [&](std::optional<double> patience) { LayeredPicture::Make({&boss}, patience); };
    EXPECT_FALSE(isShown(0));
    make(OfAFrame);
    EXPECT_FALSE(isShown(0)) << "the frame has waited";
    // Several short turns may be needed, so making and asking are repeated until the picture is
    // there.
    EXPECT_TRUE(WaitUntil([&] {
        make(OfAFrame);
        return isShown(0);
    }));

    // Another phase is another picture, so the finished one for phase 0 doesn't count for it.
    EXPECT_FALSE(isShown(0.5f));
    make(Endless);
    EXPECT_TRUE(isShown(0.5f)) << "a picture that is written shows everybody as he is";
}

TEST(FigureArt, TheCapOfTheChosenWayShowsOverAnyOther) {
    using enum WornPiece::Shape;
    FigureLook look = FigureLook::OfPerson("Hero_Monk_Woman_Gang");
    // Even with nothing put on, the cap of this look is there.
    look.PutOn(Wear::Nothing());
    EXPECT_EQ(look.Worn[WornPlace::Cap].Is, BeadedBand);
    Wear wear;
    // A different cap is worn now, so keeping the band shows that the look wins over the clothes.
    wear[WornPlace::Cap].Is = ReedHat;
    look.PutOn(wear);
    EXPECT_EQ(look.Worn[WornPlace::Cap].Is, BeadedBand);
}

TEST(FigureArt, DrawsEveryKindFromEverySide) {
    Painter painter(260, 260);
    auto draw = [&](const FigureLook& look, Facing facing, FigurePose pose, float phase) {
        // Without clearing, what is left of the figure before would count as ink, and one that
        // draws nothing could pass.
        painter.Clear(Color::Clear);
        DrawFigure(painter, look, {130, 200}, facing, pose, phase);
        return InkOf(painter);
    };
    for (int kind = 0; kind < static_cast<int>(MonsterKind::Count); ++kind)
        for (int facing = 0; facing < 8; ++facing)
            for (int pose = 0; pose <= static_cast<int>(FigurePose::Gather); ++pose) {
                FigureLook look = FigureLook::OfPlayer(facing, facing % 2, facing);
                look.Monster = static_cast<MonsterKind>(kind);
                // Only kind 0 rides, and only in every other pose, so it is drawn both mounted and
                // on foot.
                look.IsRiding = kind == 0 && pose % 2;
                ASSERT_GT(draw(look, static_cast<Facing>(facing), static_cast<FigurePose>(pose), 0.5f), 300)
                    << kind << " " << facing << " " << pose;
            }
}

// A kind of thing that is in no list of src/art/field/ can't be drawn, and maps can't name it.
TEST(FigureArt, DrawsEveryThingOfTheLand) {
    constexpr int LeastInk = 50; // flowers are the smallest
    Painter painter(260, 260);
    // The loop follows Count, so a new kind is tested as soon as it stands before it.
    for (int kind = 0; kind < static_cast<int>(PropKind::Count); ++kind) {
        painter.Clear(Color::Clear);
        DrawProp(painter, static_cast<PropKind>(kind), kind, {130, 200});
        EXPECT_GT(InkOf(painter), LeastInk) << kind;
    }
    EXPECT_EQ(PropNamed("BlossomTree"), PropKind::BlossomTree);
    // An unknown name gives no kind at all instead of some default.
    EXPECT_FALSE(PropNamed("Unheard"));
}

TEST(FigureArt, TellsMonstersByTheirNames) {
    EXPECT_EQ(FigureLook::OfMonster("백두산 호랑이").Monster, MonsterKind::Tiger);
    EXPECT_EQ(FigureLook::OfMonster("Old Wolf").Monster, MonsterKind::Wolf);
    EXPECT_EQ(FigureLook::OfMonster("Dragon_Blue").Monster, MonsterKind::Dragon) << "only the gangcheori burns";
    EXPECT_EQ(FigureLook::OfMonster("Gangcheori_Black").Monster, MonsterKind::Gangcheori);
    // value() throws if the name gave no colour, so a missing coat fails the test, too.
    const Color red = FigureLook::OfMonster("Bird_Red").Coat.value();
    EXPECT_TRUE(red.R > 2 * red.G && red.R > 2 * red.B);
    // A name that tells nothing must still give some monster, not none.
    EXPECT_NE(FigureLook::OfMonster("이름 없는 것").Monster, MonsterKind::None);
    // The word counts at the end of a name as well as in its middle.
    for (const char* archer : {"Soldier_Archer_Blue", "Bandit_Archer", "Skeleton_Archer"})
        EXPECT_EQ(FigureLook::OfMonster(archer).Job, FigureJob::Bow) << archer;
}
