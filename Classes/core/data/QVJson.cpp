/*
 * Reads, queries and edits JSON through light handles on a shared rapidjson document. A handle
 * pairs shared ownership of the document with a pointer to one value in it, so a part keeps the
 * whole alive. Loading goes from the file through the optional decryption to the parser, and
 * queries go through find and child, which turn anything absent into an empty handle. Edits go
 * through append, which takes its memory from the document's own allocator.
 */
#include "core/data/QVJson.h"

#include <rapidjson/document.h>
#include <rapidjson/error/en.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <cstdio>
#include <limits>

#include "core/data/QVCrypto.h"
#include "engine/base/Log.h"
#include "engine/services/Files.h"

// The parser works in the text itself, so the document's strings lie there.
struct QVJson::Document {
    // Must not change after parsing, or the strings in json would point to other bytes.
    std::string text;
    rapidjson::Document json;
};

namespace {

// Copies nothing, so the result is good only while the caller's text lives. A default string_view
// has a null pointer, for which an empty text stands in.
rapidjson::Value::StringRefType reference(std::string_view text) {
    return {text.data() ? text.data() : "", static_cast<rapidjson::SizeType>(text.size())};
}

std::string text(const rapidjson::Value& value) {
    return {value.GetString(), value.GetStringLength()};
}

}  // namespace

QVJson::QVJson(std::shared_ptr<Document> document, rapidjson::Value* value)
    : document_(std::move(document)), value_(value) {}

QVJson QVJson::loadFile(const std::string& path, bool decrypt) {
    auto content = engine::Files::instance().read(path);
    // Checked on the raw bytes, before any decryption.
    if (!content || content->empty() || content->front() == '\0') {
        std::printf("read json file [%s] error!\n", path.c_str());
        return {};
    }
    QVJson json;
    json.initWithDescription(decrypt ? QVCrypto::getInstance().decrypt(std::move(*content))
                                     : std::move(*content));
    return json;
}

// The old value is dropped first, so after a parse error this handle is missing rather than still
// showing the former document.
void QVJson::initWithDescription(std::string text) {
    *this = {};
    auto document = std::make_shared<Document>();
    document->text = std::move(text);
    // The iterative parser, because a damaged file may be nested deeper than the stack is.
    document->json.ParseInsitu<rapidjson::kParseIterativeFlag>(document->text.data());
    if (document->json.HasParseError()) {
        engine::log("GetParseError %s\n", rapidjson::GetParseError_En(document->json.GetParseError()));
        return;
    }
    // Taken before the document is moved into the handle; the move passes on ownership and leaves
    // the value where it is.
    rapidjson::Value* root = &document->json;
    if (!root->IsNull()) *this = QVJson(std::move(document), root);
}

std::string QVJson::getDescription() const {
    // Valid JSON in itself, so inserting a missing value as a member stores a JSON null.
    if (!value_) return "null";
    rapidjson::StringBuffer buffer;
    rapidjson::Writer<rapidjson::StringBuffer> writer(buffer);
    value_->Accept(writer);
    return {buffer.GetString(), buffer.GetSize()};
}

// Of several members with the same name, the first one is found.
rapidjson::Value* QVJson::find(std::string_view key) const {
    if (!value_ || !value_->IsObject()) return nullptr;
    const auto member = value_->FindMember(rapidjson::Value(reference(key)));
    return member == value_->MemberEnd() ? nullptr : &member->value;
}

// Hands on the shared document, so that the part can outlive the handle it came from.
QVJson QVJson::child(rapidjson::Value* value) const {
    return value && !value->IsNull() ? QVJson(document_, value) : QVJson();
}

QVJson QVJson::getSubDictionary(std::string_view key) const {
    return child(find(key));
}

QVJson QVJson::getSubDictionary(int id) const {
    return getSubDictionary(std::to_string(id));
}

QVJson QVJson::getSubArrayItem(std::string_view key, int index) const {
    return getSubDictionary(key).getSubArrayItem(index);
}

QVJson QVJson::getSubArrayItem(int index) const {
    // The array test comes first, because getItemCount also counts an object's members and gives 1
    // for a plain value.
    if (!value_ || !value_->IsArray() || index < 0 || index >= getItemCount()) return {};
    return child(&(*value_)[static_cast<rapidjson::SizeType>(index)]);
}

int QVJson::getItemIntValue(std::string_view key, int fallback) const {
    const auto* item = find(key);
    if (!item || !item->IsNumber()) return fallback;
    const double number = item->GetDouble();
    // Tested before the cast, which would be undefined outside the range of int: 7.9 gives 7,
    // while 3000000000 gives the fallback.
    const bool fits = number >= std::numeric_limits<int>::min() && number <= std::numeric_limits<int>::max();
    return fits ? static_cast<int>(number) : fallback;
}

double QVJson::getItemFloatValue(std::string_view key, double fallback) const {
    const auto* item = find(key);
    // The fallback passes through the same cast, so it is rounded to single precision too.
    return static_cast<float>(item && item->IsNumber() ? item->GetDouble() : fallback);
}

std::string QVJson::getItemStringValue(std::string_view key) const {
    const auto* item = find(key);
    return item && item->IsString() ? text(*item) : std::string();
}

bool QVJson::getItemBoolvalue(std::string_view key, bool fallback) const {
    const auto* item = find(key);
    // Only a missing or null member gives the fallback; the number 1 or the text "true" gives
    // false.
    return item && !item->IsNull() ? item->IsTrue() : fallback;
}

bool QVJson::isKeyValidate(std::string_view key) const {
    // Asks find and not child, which would turn a null member into a missing one.
    return find(key) != nullptr;
}

std::vector<std::string> QVJson::getAllMemberNames() const {
    std::vector<std::string> names;
    if (!value_ || !value_->IsObject()) return names;
    names.reserve(value_->MemberCount());
    for (const auto& member : value_->GetObject()) names.push_back(text(member.name));
    return names;
}

std::string QVJson::getStringValueInArray(int index, std::string_view fallback) const {
    const auto item = getSubArrayItem(index);
    return item && item.value_->IsString() ? text(*item.value_) : std::string(fallback);
}

int QVJson::getItemCount() const {
    if (!value_) return 0;
    if (value_->IsArray()) return static_cast<int>(value_->Size());
    return value_->IsObject() ? static_cast<int>(value_->MemberCount()) : 1;
}

// Adds the member without looking for one of the same name. As find stops at the first, a second
// "a" stays hidden until deleteItem removes the earlier one, so replacing a value means deleting
// it before the insertion.
template <class Value>
void QVJson::append(std::string_view key, Value value) {
    if (!value_) {
        // Only this handle gets the new document; empty copies made earlier stay empty.
        document_ = std::make_shared<Document>();
        value_ = &document_->json.SetObject();
    }
    if (!value_->IsObject()) return;
    auto& allocator = document_->json.GetAllocator();
    // The allocator makes the document copy the name, since the caller's text may be gone after
    // the call.
    rapidjson::Value name(reference(key), allocator);
    if constexpr (std::is_same_v<Value, std::string_view>) {
        value_->AddMember(name, rapidjson::Value(reference(value), allocator), allocator);
    } else {
        value_->AddMember(name, rapidjson::Value(value), allocator);
    }
}

void QVJson::insertItem(std::string_view key, bool value) {
    append(key, value);
}
void QVJson::insertItem(std::string_view key, int value) {
    append(key, value);
}
void QVJson::insertItem(std::string_view key, double value) {
    append(key, value);
}
void QVJson::insertItem(std::string_view key, std::string_view value) {
    append(key, value);
}

// Read anew, because a parsed value's strings lie in its own document.
void QVJson::insertItem(std::string_view key, const QVJson& value) {
    // Puts a null in as a placeholder, and creates the object if the handle was missing, so value_
    // is set from here on.
    append(key, rapidjson::kNullType);
    // On an array or a plain value append added nothing, so there is no last member to fill.
    if (!value_->IsObject()) return;
    // Parsing with the target's allocator places the copy in the target's memory, where it
    // outlives this local document.
    rapidjson::Document copy(&document_->json.GetAllocator());
    copy.Parse(value.getDescription().c_str());
    (value_->MemberEnd() - 1)->value = static_cast<rapidjson::Value&>(copy);
}

void QVJson::deleteItem(std::string_view key) {
    // Removes one member per call and keeps the order of the rest.
    if (value_ && value_->IsObject()) value_->EraseMember(rapidjson::Value(reference(key)));
}
