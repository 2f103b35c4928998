// JSON as the game reads it. Reading never throws: a missing member and a text that isn't JSON give an empty value, and
// a value of the wrong type gives a default. A Json object never changes.
//
//     Json answer = Json::Parse(request->Body());
//     if (answer["result"].Int(-1) == 0) Show(answer["list"][0]["name"].Text());
//     std::string body = Json::Object({{"token", token}, {"count", 3}}).Write();
#pragma once

#include "engine/Standard.h"

#include <nlohmann/json_fwd.hpp>

class Json {
public:
    Json() = default; // an empty value
    static Json Parse(std::string_view text);

    bool IsNone() const { return !node; } // also for null
    bool IsObject() const;
    bool IsArray() const;
    bool Has(std::string_view member) const;
    Json operator[](std::string_view member) const;
    Json operator[](const char* member) const { return (*this)[std::string_view(member)]; }
    Json operator[](int index) const;
    int Count() const;                      // of an array's items or an object's members
    std::vector<std::string> Names() const; // of an object's members, in their order

    // Each converts the value, or returns `otherwise` when that isn't possible. Numbers are also read from texts such
    // as "12", and texts from numbers and truth values.
    std::string Text(std::string_view otherwise = {}) const;
    int Int(int otherwise = 0) const;
    int64_t Long(int64_t otherwise = 0) const;
    double Real(double otherwise = 0) const;
    bool Bool(bool otherwise = false) const;

    // --- Writing
    Json(std::string_view text);
    Json(const char* text) : Json(std::string_view(text)) {}
    Json(const std::string& text) : Json(std::string_view(text)) {}
    Json(bool value);
    Json(double value);
    template <typename T>
    requires(std::is_integral_v<T> && !std::is_same_v<T, bool>) Json(T value) : Json(FromWhole(value)) {}
    static Json Object(std::initializer_list<std::pair<std::string, Json>> members);
    // If a name occurs twice, its last value counts.
    static Json Object(const std::vector<std::pair<std::string, Json>>& members);
    static Json Array(const std::vector<Json>& items);
    std::string Write() const; // on one line; an empty value becomes "null"

private:
    using Node = nlohmann::ordered_json;
    explicit Json(std::shared_ptr<const Node> node) : node(std::move(node)) {}
    static Json FromWhole(int64_t value);
    Json PartOf(const Node& part) const; // for a part of this value; empty if that is null

    // Keeps the whole document alive, also when this is only a part of it.
    std::shared_ptr<const Node> node;
};
