/*
 * Builds protobuf messages of a type that is known only by its name at run time, and fills them
 * with odd values. nonsense() looks up the type and makes an empty message, fill() walks its
 * fields, and set() writes one value through reflection, going back to fill() for a nested
 * message. Every choice comes from the dice passed in, so dice in the same state give the same
 * message again.
 */
#include "tests/play/Nonsense.h"

#include <array>
#include <limits>

namespace {

using google::protobuf::FieldDescriptor;
using google::protobuf::Message;

// Also what is usual, so that the way leads on.
int number(Dice& dice) {
    static constexpr std::array Odd{
        0, 1, 2, 3, 7, 20, 500, -1, 100000, std::numeric_limits<int>::max(), std::numeric_limits<int>::min()};
    return Odd[static_cast<std::size_t>(draw(dice, Odd.size()))];
}

std::string words(Dice& dice) {
    static const std::array<std::string, 12> odd{
        "", "0", "1", "2", "3", "20001", "-1", "p7:1", "%s%n", "a,b,c", "99999999999", std::string(300, 'x')};
    return odd[static_cast<std::size_t>(draw(dice, odd.size()))];
}

void fill(Message& message, Dice& dice, int depth);

void set(Message& message, const FieldDescriptor& field, Dice& dice, int depth) {
    const auto& access = *message.GetReflection();
    // Reflection has separate functions for the two kinds of field: Add appends one entry to a
    // repeated field, Set is for single ones.
    const bool many = field.is_repeated();
    switch (field.cpp_type()) {
        case FieldDescriptor::CPPTYPE_INT32:
            return many ? access.AddInt32(&message, &field, number(dice))
                        : access.SetInt32(&message, &field, number(dice));
        case FieldDescriptor::CPPTYPE_INT64:
            return many ? access.AddInt64(&message, &field, number(dice))
                        : access.SetInt64(&message, &field, number(dice));
        case FieldDescriptor::CPPTYPE_UINT64: {
            // Negative numbers wrap round to huge ones: -1 becomes 18446744073709551615.
            const auto value = static_cast<std::uint64_t>(number(dice));
            return many ? access.AddUInt64(&message, &field, value)
                        : access.SetUInt64(&message, &field, value);
        }
        case FieldDescriptor::CPPTYPE_BOOL:
            return many ? access.AddBool(&message, &field, happens(dice, 50))
                        : access.SetBool(&message, &field, happens(dice, 50));
        case FieldDescriptor::CPPTYPE_STRING:
            return many ? access.AddString(&message, &field, words(dice))
                        : access.SetString(&message, &field, words(dice));
        case FieldDescriptor::CPPTYPE_MESSAGE:
            return fill(
                many ? *access.AddMessage(&message, &field) : *access.MutableMessage(&message, &field), dice,
                depth + 1);
        default:
            return;
    }
}

// Repeated fields get 0 to 5 entries down to depth 4 and none from depth 5 on, which keeps nested
// lists from multiplying without end. Required fields are tried at every depth, optional ones in
// 70 of 100 cases.
void fill(Message& message, Dice& dice, int depth) {
    constexpr int Deepest = 5;
    const auto& type = *message.GetDescriptor();
    for (int i = 0; i < type.field_count(); ++i) {
        const FieldDescriptor& field = *type.field(i);
        if (field.is_repeated())
            for (int left = depth < Deepest ? draw(dice, 6) : 0; left > 0; --left)
                set(message, field, dice, depth);
        else if (field.is_required() || happens(dice, 70))
            set(message, field, dice, depth);
    }
}

}  // namespace

std::unique_ptr<Message> nonsense(const std::string& name, Dice& dice) {
    // "UseItemResponse" becomes "proto.UseItemResponseData"; callers pass neither package nor
    // ending.
    const auto* type =
        google::protobuf::DescriptorPool::generated_pool()->FindMessageTypeByName("proto." + name + "Data");
    if (!type) return nullptr;
    std::unique_ptr<Message> message(
        google::protobuf::MessageFactory::generated_factory()->GetPrototype(type)->New());
    fill(*message, dice, 0);
    return message;
}
