#pragma once

#include <rapidjson/fwd.h>

#include <memory>
#include <string>
#include <string_view>
#include <vector>

// A value of a JSON document: the whole of it or any part. Copies are cheap and mean the same value; the
// document lives as long as any of them. A value that is missing, or JSON null, tests false and answers every
// question with the default, and so does a value of another type than the one asked for. Thus a row's field
// can be read without a look at whether the table, the row and the field are there:
//
//   ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON).getSubDictionary(id).getItemIntValue("type")
class QVJson {
  public:
    QVJson() = default;

    // Reads a file of the search paths; a missing value when there is none or it holds no JSON.
    static QVJson loadFile(const std::string& path, bool decrypt);

    explicit operator bool() const { return value_ != nullptr; }

    void initWithDescription(std::string text);
    std::string getDescription() const;  // compact JSON text

    // The members of an object. Tables name their rows by number, so a number serves as a key too.
    QVJson getSubDictionary(std::string_view key) const;
    QVJson getSubDictionary(int id) const;
    QVJson getSubArrayItem(std::string_view key, int index) const;
    int getItemIntValue(std::string_view key, int fallback = 0) const;
    double getItemFloatValue(std::string_view key, double fallback = 0) const;  // in single precision
    std::string getItemStringValue(std::string_view key) const;
    bool getItemBoolvalue(std::string_view key, bool fallback = false) const;
    bool isKeyValidate(std::string_view key) const;  // whether there is such a member, even a null one
    std::vector<std::string> getAllMemberNames() const;

    // The items of an array.
    QVJson getSubArrayItem(int index) const;
    std::string getStringValueInArray(int index, std::string_view fallback = {}) const;

    // Members of an object or items of an array; 1 for a number, a text or a truth value, 0 when missing.
    int getItemCount() const;

    // Adds a member at the end, also when there is one of that name. A missing value becomes an object.
    void insertItem(std::string_view key, bool value);
    void insertItem(std::string_view key, int value);
    void insertItem(std::string_view key, double value);
    void insertItem(std::string_view key, std::string_view value);
    void insertItem(std::string_view key, const char* value) { insertItem(key, std::string_view(value)); }
    void insertItem(std::string_view key, const QVJson& value);  // a copy
    void deleteItem(std::string_view key);

  private:
    struct Document;
    QVJson(std::shared_ptr<Document> document, rapidjson::Value* value);

    QVJson child(rapidjson::Value* value) const;
    rapidjson::Value* find(std::string_view key) const;  // null when missing; may be a JSON null
    template <class Value>
    void append(std::string_view key, Value value);

    std::shared_ptr<Document> document_;
    rapidjson::Value* value_ = nullptr;
};
