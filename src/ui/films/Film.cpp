/*
 * Turns the text of a film into shots and layers, and tells which shot is on at a given time.
 * Film::Find loads a text by its name, and Film::Read hands it to a FilmReader, which goes through
 * the entries one by one and through the layers inside each shot. A mistake doesn't stop the
 * reading: Fail logs it and clears isGood, a default takes the place of the bad value, and the
 * reader returns null at the end. One run can so report several mistakes.
 */
#include "ui/films/Film.h"

#include "art/field/FigureArt.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/draw/EffectArt.h"
#include "engine/draw/TextLayout.h"
#include "engine/template/LayoutText.h"

namespace {
constexpr float LongestShot = 120;
constexpr int MostAtOnce = 200; // petals, birds and the like in one layer

constexpr EnumMember kinds[] = {{FilmLayer::Kind::Picture, "picture"}, {FilmLayer::Kind::Figure, "figure"},
                                {FilmLayer::Kind::Effect, "effect"},   {FilmLayer::Kind::Drift, "drift"},
                                {FilmLayer::Kind::Birds, "birds"},     {FilmLayer::Kind::Light, "light"},
                                {FilmLayer::Kind::Shade, "shade"},     {FilmLayer::Kind::Words, "words"}};
// Built from AllPoses, so that a pose added there can be named in films without a change here.
constexpr auto poses = [] {
    std::array<EnumMember, std::size(AllPoses)> named;
    std::ranges::transform(AllPoses, named.begin(), [](const PoseRow& row) { return EnumMember(row.Pose, row.Name); });
    return named;
}();
constexpr EnumMember sides[] = {
    {Facing::Up, "Up"},     {Facing::UpLeft, "UpLeft"},       {Facing::Left, "Left"},   {Facing::DownLeft, "DownLeft"},
    {Facing::Down, "Down"}, {Facing::DownRight, "DownRight"}, {Facing::Right, "Right"}, {Facing::UpRight, "UpRight"}};

class FilmReader {
public:
    explicit FilmReader(const std::string& name) : name(name) {}

    std::shared_ptr<const Film> Read(std::string_view text) {
        auto film = std::make_shared<Film>();
        for (const LayoutEntry& entry : ReadLayout(text, name)) {
            if (entry.Name == "film") {
                film->Music = entry.Get("music");
                film->Bars = Number(entry, "bars", 0);
            } else if (entry.Name == "shot")
                film->Shots.push_back(Shot(entry));
            else
                Fail(entry, "no part of a film");
        }
        if (film->Shots.empty()) Log::Warning("The film {} has no shots", name);
        return isGood && !film->Shots.empty() ? film : nullptr;
    }

private:
    void Fail(const LayoutEntry& entry, const std::string& what) {
        isGood = false;
        Log::Warning("The film {}, line {}: {} is {}", name, entry.Line, entry.Name, what);
    }
    // NaN has to be refused here: it would pass the check of a shot's length, because each
    // comparison with it is false. The 0 that is returned after a mistake just lets the reading go
    // on.
    float ParseNumberOf(const LayoutEntry& entry, const std::string& text) {
        const std::optional<float> number = ParseNumber<float>(text);
        if (!number || !std::isfinite(*number)) Fail(entry, fmt::format("given '{}', which is no number", text));
        return number && std::isfinite(*number) ? *number : 0;
    }
    float Number(const LayoutEntry& entry, const char* attribute, float otherwise) {
        return entry.Has(attribute) ? ParseNumberOf(entry, entry.Get(attribute)) : otherwise;
    }
    // A single number is used for both coordinates.
    Vector2 ParsePair(const LayoutEntry& entry, const std::string& text) {
        const List<std::string> parts = Split(text, ",");
        const float first = ParseNumberOf(entry, parts[0]);
        return {first, parts.Count() > 1 ? ParseNumberOf(entry, parts[1]) : first};
    }
    Vector2 Pair(const LayoutEntry& entry, const char* attribute, Vector2 otherwise) {
        return entry.Has(attribute) ? ParsePair(entry, entry.Get(attribute)) : otherwise;
    }
    // "1>1.08" becomes a change from (1, 1) to (1.08, 1.08), and "-700,300>-200,300" one from
    // (-700, 300) to (-200, 300). Without ">" both ends are the same, so the value stands still.
    FilmChange Change(const LayoutEntry& entry, const char* attribute, float otherwise) {
        if (!entry.Has(attribute)) return {{otherwise, otherwise}, {otherwise, otherwise}};
        const List<std::string> ends = Split(entry.Get(attribute), ">");
        const Vector2 from = ParsePair(entry, ends[0]);
        return {from, ends.Count() > 1 ? ParsePair(entry, ends[1]) : from};
    }
    // Names must match exactly, including upper and lower case. After a mistake it returns the
    // member with the value 0.
    template <typename Enum>
    Enum OneOf(const LayoutEntry& entry, EnumMembers members, const std::string& wanted) {
        for (const EnumMember& each : members)
            if (wanted == each.Name) return static_cast<Enum>(each.Value);
        Fail(entry, fmt::format("given '{}', which there isn't", wanted));
        return {};
    }

    FilmShot Shot(const LayoutEntry& entry) {
        FilmShot shot;
        // The length must be known before the layers are read, since a layer without to= lasts
        // until the end of its shot. It has no usable default: a shot without length= gets 0 and
        // is refused below.
        shot.Length = Number(entry, "length", 0);
        shot.Fade = Number(entry, "fade", 0);
        shot.Shake = Number(entry, "shake", 0);
        if (shot.Length <= 0 || shot.Length > LongestShot) Fail(entry, "given no usable length");
        for (const LayoutEntry& inside : entry.Inside) shot.Layers.push_back(Layer(inside, shot));
        return shot;
    }
    FilmLayer Layer(const LayoutEntry& entry, const FilmShot& shot) {
        FilmLayer layer;
        // An unknown name is logged and then read on as a Picture, the member with the value 0, so
        // a second message about a missing of= can follow.
        layer.Is = OneOf<FilmLayer::Kind>(entry, kinds, entry.Name);
        layer.Of = entry.Get("of");
        // A count outside the range is corrected without a message: x500 gives 200 pictures.
        layer.Count = std::clamp(entry.Count, 1, MostAtOnce);
        layer.At = Change(entry, "at", 0);
        layer.Zoom = Change(entry, "zoom", 1);
        layer.Alpha = Change(entry, "alpha", 1);
        layer.Turn = Change(entry, "turn", 0);
        layer.Move = Change(entry, "move", 0);
        layer.From = Number(entry, "from", 0);
        layer.To = Number(entry, "to", shot.Length);
        layer.Fade = Number(entry, "fade", 0);
        layer.Beat = Number(entry, "beat", 0);
        layer.Sway = Number(entry, "sway", 0);
        layer.Rides = entry.Has("rides");
        // LayerPen divides by To - From, so this must stay above 0. It also catches a from= beyond
        // the end: from=6 in a shot of 5 seconds gets To = 5.
        if (layer.To <= layer.From) Fail(entry, "seen for no time");
        if (entry.Has("color")) {
            const std::optional<Color> colour = Color::Parse(entry.Get("color"));
            if (!colour) Fail(entry, "given no colour");
            layer.Tint = colour.value_or(layer.Tint);
        }
        // A picture fills the whole frame unless it has a size.
        layer.Size = Pair(entry, "size", layer.Is == FilmLayer::Kind::Picture ? Vector2(1920, 1080) : Vector2(40, 40));
        // Comes after Is and Of are set, because it chooses by the one and looks up the shape of
        // an effect by the other.
        ReadOwnOfKind(entry, layer);
        return layer;
    }
    void ReadOwnOfKind(const LayoutEntry& entry, FilmLayer& layer) {
        using enum FilmLayer::Kind;
        switch (layer.Is) {
        case Figure:
            layer.Pose = OneOf<FigurePose>(entry, poses, entry.Get("pose", "Stand"));
            layer.Side = OneOf<Facing>(entry, sides, entry.Get("side", "Right"));
            break;
        case Effect: layer.Shape = OneOf<EffectShape>(entry, MembersOf(EffectShape()), layer.Of); break;
        case Words:
            layer.Text = entry.Get("text");
            layer.Key = entry.Get("key");
            // DrawWords uses the layout without a check, so each layer of words must get one here.
            // Copies of the layer share it.
            layer.Layout = std::make_shared<TextLayout>();
            break;
        case Picture:
        case Drift:
            // Just the name is required here. Whether there is such a picture shows when the layer
            // is drawn.
            if (layer.Of.empty()) Fail(entry, "of nothing");
            break;
        default: break;
        }
    }

    const std::string& name;
    bool isGood = true;
};
} // namespace

float Film::Length() const {
    float length = 0;
    for (const FilmShot& shot : Shots) length += shot.Length;
    return length;
}

// A shot ends just before its length is reached. With shots of 5 and 4 seconds, 5 gives the second
// shot at 0, 7 the same shot at 2, and 9 an empty Moment. The pointer leads into Shots, so it is
// valid only as long as the film is kept and its shots aren't changed.
Film::Moment Film::At(float time) const {
    for (const FilmShot& shot : Shots) {
        if (time < shot.Length) return {&shot, time};
        time -= shot.Length;
    }
    return {};
}

std::shared_ptr<const Film> Film::Read(std::string_view text, const std::string& name) {
    return FilmReader(name).Read(text);
}
std::shared_ptr<const Film> Film::Find(const std::string& name) {
    // A name that isn't plain is treated like a missing file, and nothing is read for it.
    const std::optional<std::string> text =
        Files::IsPlainName(name) ? Files::Read(Folder + "/" + name + ".film") : std::nullopt;
    if (!text) {
        Log::Warning("There is no film {}", name);
        return nullptr;
    }
    return Read(*text, name);
}
