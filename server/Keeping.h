// What the server knows of players is saved and outlives the server. Every field of accounts, characters and clans is
// written under its own name, and so is whatever a feature keeps of them (see Features). There is no list of fields, so
// none can be missing from it. A new field begins with its initial value, and so does one that was renamed, unless its
// type has a ReadOlder(const Json&), which finds what older servers have saved in its place. So that no renaming takes
// away by accident what players have, tests/server/saved.json holds all names, and a test compares them.
//
// If something isn't to be kept for good, its type says so, and a comment there says why:
//
//     static constexpr Lasts Kept = Lasts::Today; // tomorrow's board has other requests
//
// What begins anew each week is asked for with Hero::OfThisWeek.
//
// Times that are kept count from 1970, as those of the server do.
#pragma once

#include "engine/Ciphers.h"
#include "engine/Containers.h"
#include "engine/Json.h"
#include "server/Fields.h"

#include <any>
#include <typeinfo>

struct KillingBookRecord_New;
struct MunpaLog;
struct sChronicleDataPacked;
struct SocketStone;
struct stCloneSetting;
struct stFortunePage;
struct stGem;
struct stGemEquipSlot;
struct stMunpaKillList;
struct stMunpaSymbolInfo;
struct STRUCT_REDRAWINFO;
struct Trade_Sell_Item;

namespace Server {

// those of the last two kinds are never written to the file
enum class Lasts { Always, Today, UntilSignIn, WhileTheServerRuns };

template <typename T>
constexpr Lasts HowLong = [] {
    if constexpr (requires { T::Kept; })
        return T::Kept;
    else
        return Lasts::Always;
}();

// A field of this type isn't saved.
template <typename T>
struct Passing : T {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    using T::T;
    Passing() = default;
    Passing(T value) : T(std::move(value)) {}
};

template <typename T>
struct Passing<T*> {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    Passing(T* value = nullptr) : value(value) {}
    operator T*() const { return value; }
    T* operator->() const { return value; }

private:
    T* value;
};

// What the features keep of a character or an account. Each feature's struct is found by the name of its type, and made
// when the feature asks for it the first time.
class Features {
public:
    template <typename State>
    State& Of();
    void BeginDay(uint32_t day); // forgets what lasts only a day, if it comes from another day
    void SignIn();               // forgets what the client was told: a new client knows nothing of it

    void Write(std::string& to) const;
    void Read(const Json& from);

private:
    struct Held {
        std::any State;
        void (*Write)(std::string& to, const std::any& state) = nullptr; // null for what isn't saved
    };
    struct Group {
        std::map<std::string, Held, std::less<>> States;
        Json Earlier; // what was saved for features that haven't asked for it since the start
    };
    static void Write(std::string& to, const Group& group);

    Group lasting, today, told;
    uint32_t day = 0;
};

namespace Keeping {

template <typename T>
constexpr bool IsPair = requires(T value) {
    value.first;
};

template <typename T, typename... Types>
constexpr bool IsOneOf = (std::is_same_v<T, Types> || ...);

// Records of the protocol that are saved as their bytes, as they are sent. All other structs are saved by their fields.
template <typename T>
constexpr bool IsRecord =
    IsOneOf<T, KillingBookRecord_New, MunpaLog, sChronicleDataPacked, SocketStone, stCloneSetting, stFortunePage, stGem,
            stGemEquipSlot, stMunpaKillList, stMunpaSymbolInfo, STRUCT_REDRAWINFO, Trade_Sell_Item>;

// How a value is written: the first form that fits.
enum class Form { Number, Text, Record, Own, Pointer, Pair, Items, Fields };
template <typename T>
consteval Form FormOf() {
    if constexpr (std::is_integral_v<T> || std::is_enum_v<T>)
        return Form::Number;
    else if constexpr (std::is_same_v<T, std::string>)
        return Form::Text;
    else if constexpr (IsRecord<T>)
        return Form::Record;
    else if constexpr (requires(T value, const Json& from) { value.Read(from); })
        return Form::Own; // it has its own Write and Read
    else if constexpr (requires(T value) { *value; })
        return Form::Pointer;
    else if constexpr (IsPair<T>)
        return Form::Pair;
    else if constexpr (requires(T value) { value.begin(); })
        return Form::Items;
    else
        return Form::Fields;
}
template <typename T>
constexpr bool IsForgotten = HowLong<std::remove_cvref_t<T>> >= Lasts::UntilSignIn;

template <typename T>
void Write(std::string& to, const T& value) {
    const auto writeAll = [&to](const auto& items) {
        char before = '[';
        for (const auto& item : items) {
            to += std::exchange(before, ',');
            Write(to, item);
        }
        to += before == '[' ? "[]" : "]";
    };
    const auto writeFields = [&to](const auto& of) {
        char before = '{';
        Fields::Each(of, [&](std::string_view name, const auto& field) {
            if constexpr (!IsForgotten<decltype(field)>) {
                to += fmt::format("{}\"{}\":", std::exchange(before, ','), name);
                Write(to, field);
            }
        });
        to += before == '{' ? "{}" : "}";
    };
    constexpr Form form = FormOf<T>();
    if constexpr (form == Form::Number)
        to += std::to_string(static_cast<int64_t>(value));
    else if constexpr (form == Form::Text)
        to += Json(value).Write();
    else if constexpr (form == Form::Record) {
        static_assert(std::is_trivially_copyable_v<T>);
        to += '"' + Ciphers::ToHex({reinterpret_cast<const char*>(&value), sizeof value}) + '"';
    } else if constexpr (form == Form::Own)
        value.Write(to);
    else if constexpr (form == Form::Pointer) {
        if (value)
            Write(to, *value);
        else
            to += "null"; // which Read takes as missing
    } else if constexpr (form == Form::Pair) {
        to += '[';
        Write(to, value.first);
        to += ',';
        Write(to, value.second);
        to += ']';
    } else if constexpr (form == Form::Items)
        writeAll(value);
    else
        writeFields(value);
}

template <typename T>
void Read(const Json& from, T& value);

// Whether a T can be given further items, as maps, sets and lists can. Arrays keep their length.
template <typename T>
consteval bool Grows() {
    if constexpr (requires { typename T::key_type; })
        return true;
    else
        return requires(T items) {
            items.Add(*items.begin());
        };
}

// A new item for a map, a set or a list. It can still be changed, while the items of a map have fixed keys.
template <typename T>
auto NewItemFor() {
    if constexpr (requires { typename T::mapped_type; })
        return std::pair<typename T::key_type, typename T::mapped_type>{};
    else
        return typename T::value_type{};
}
// Adds an item, after `fill` has given it its value.
template <typename T, typename F>
void AddItem(T& items, const F& fill) {
    auto item = NewItemFor<T>();
    fill(item);
    if constexpr (requires { typename T::key_type; })
        items.insert(std::move(item));
    else
        items.Add(std::move(item));
}

// Maps, sets and lists lose what they hold and get what was saved.
template <typename T>
void ReadItems(const Json& from, T& items) {
    int place = 0;
    const auto readNext = [&](auto& item) { Read(from[place++], item); };
    if constexpr (Grows<T>()) {
        items = {};
        while (place < from.Count()) AddItem(items, readNext);
    } else {
        for (auto& item : items) readNext(item);
    }
}

// Reads a saved value. If that is missing or damaged, the value stays as it was.
template <typename T>
void Read(const Json& from, T& value) {
    if (from.IsNone()) return;
    constexpr Form form = FormOf<T>();
    if constexpr (form == Form::Number) {
        value = static_cast<T>(from.Long(static_cast<int64_t>(value)));
    } else if constexpr (form == Form::Text) {
        value = from.Text();
    } else if constexpr (form == Form::Record) {
        const std::optional<std::string> bytes = Ciphers::FromHex(from.Text());
        if (bytes && bytes->size() == sizeof value)
            std::memcpy(static_cast<void*>(&value), bytes->data(), sizeof value);
    } else if constexpr (form == Form::Own) {
        value.Read(from);
    } else if constexpr (form == Form::Pointer) {
        value = std::make_shared<std::remove_cvref_t<decltype(*value)>>();
        Read(from, *value);
    } else if constexpr (form == Form::Pair) {
        Read(from[0], value.first);
        Read(from[1], value.second);
    } else if constexpr (form == Form::Items) {
        ReadItems(from, value);
    } else {
        Fields::Each(value, [&](std::string_view name, auto& field) {
            if constexpr (!IsForgotten<decltype(field)>) Read(from[name], field);
        });
        if constexpr (requires { value.ReadOlder(from); }) value.ReadOlder(from);
    }
}

// Reads a T that was saved, and returns it as it is saved now.
template <typename T>
std::string SaveAgain(const Json& saved) {
    T value{};
    Read(saved, value);
    std::string text;
    Write(text, value);
    return text;
}
using Saver = std::string (*)(const Json& saved);
template <typename State>
constexpr Saver SaverOf() {
    if constexpr (IsForgotten<State>)
        return nullptr;
    else
        return SaveAgain<State>;
}

// The structs of features are saved under the names of their types, so two features can't both have a "Hunt". If they
// do, the program doesn't start.
bool TakeName(std::string_view name, Lasts howLong, const std::type_info& by, Saver saver);
template <typename State>
inline const bool hasOwnName = TakeName(Fields::Name<State>(), HowLong<State>, typeid(State), SaverOf<State>());
const std::map<std::string_view, Saver>& SavedFeatures(); // all structs of features that are saved, by these names

} // namespace Keeping

template <typename State>
State& Features::Of() {
    (void)Keeping::hasOwnName<State>;
    Group& group = HowLong<State> == Lasts::Today ? today : HowLong<State> == Lasts::UntilSignIn ? told : lasting;
    constexpr std::string_view name = Fields::Name<State>();
    auto kept = group.States.find(name);
    if (kept == group.States.end()) {
        kept = group.States.emplace(name, Held{State(), nullptr}).first;
        if constexpr (!Keeping::IsForgotten<State>) {
            Keeping::Read(group.Earlier[name], *std::any_cast<State>(&kept->second.State));
            kept->second.Write = [](std::string& to, const std::any& state) {
                Keeping::Write(to, *std::any_cast<State>(&state));
            };
        }
    }
    return std::any_cast<State&>(kept->second.State);
}

} // namespace Server
