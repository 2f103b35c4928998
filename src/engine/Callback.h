// A call that is given to somebody else, to be made later. With an owner it isn't made any more once he is destroyed,
// so that it may use him as it likes:
//
//     Delegate_ConfirmReceive = Callback<void(bool confirm)>;
//     Ask("Shall it be sold?", {this, [this] { Sell(item); }});
//     Ask("How many?", {this, &Shop::CountChosen});
//
// It takes as many of the values as it needs, from the first on. One without any hears only of a yes.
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
    static constexpr int Taken() { // of the values; -1: it fits none of that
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
