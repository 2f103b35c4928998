// A function that is handed over so that it can be called later. With an owner, such as `this` below, it is no longer
// called once the owner is destroyed, so it can use the owner safely:
//
//     void Ask(std::string question, Callback<void(bool confirm)> answer);
//
//     Ask("Shall it be sold?", {this, [this] { Sell(item); }});
//     Ask("Shall it be locked?", {this, &Shop::LockAnswered});
//
// The function may take all of the signature's values or only the first ones. If it takes none and the first value is a
// bool, it is only called when that is true: the first example sells nothing when the player says no. WhateverAnswered
// calls it in any case.
#pragma once

#include "engine/Ref.h"

#include <functional>
#include <tuple>

template <typename Signature>
class Callback;

template <typename Result, typename... Values>
class Callback<Result(Values...)> {
    using Given = std::tuple<Values...>;
    template <typename Call, size_t... Places>
    static constexpr bool Fits(std::index_sequence<Places...>) {
        return std::is_invocable_r_v<Result, Call&, std::tuple_element_t<Places, Given>...>;
    }
    template <typename Call, int Count = sizeof...(Values)>
    static constexpr int Taken() { // how many of the values the function takes; -1: it doesn't fit them
        if constexpr (Count < 0)
            return Count;
        else if constexpr (Fits<Call>(std::make_index_sequence<Count>()))
            return Count;
        else
            return Taken<Call, Count - 1>();
    }

public:
    Callback(std::nullptr_t = nullptr) {}
    template <typename Call>
    requires(Taken<Call>() >= 0) Callback(Call call) {
        static constexpr size_t count = Taken<Call>();
        if constexpr (count == sizeof...(Values))
            function = std::move(call);
        else
            function = [call = std::move(call)](Values... values) mutable -> Result {
                const std::tuple<const Values&...> given(values...);
                if constexpr (count == 0 && std::is_same_v<std::tuple_element_t<0, Given>, bool>)
                    if (!std::get<0>(given)) return Result();
                return [&]<size_t... Places>(std::index_sequence<Places...>)->Result {
                    return static_cast<Result>(call(std::get<Places>(given)...));
                }
                (std::make_index_sequence<count>());
            };
    }
    template <typename Owner, typename Call>
    Callback(Owner* owner, Call call) {
        if constexpr (std::is_member_function_pointer_v<Call>)
            Belong(owner, std::bind_front(call, owner));
        else
            Belong(owner, std::move(call));
    }

    explicit operator bool() const { return bool(function); }
    Result operator()(Values... values) const { return function(std::forward<Values>(values)...); }

private:
    void Belong(Ref<const Referable> owner, Callback call) {
        function = [owner = std::move(owner), call = std::move(call)](Values... values) {
            return owner ? call(std::forward<Values>(values)...) : Result();
        };
    }
    std::function<Result(Values...)> function;
};

// For what shall happen after any answer:
//
//     Ask("The shop has closed.", {this, WhateverAnswered([this] { Leave(); })});
template <typename Call>
auto WhateverAnswered(Call call) {
    return [call = std::move(call)](bool) { call(); };
}
