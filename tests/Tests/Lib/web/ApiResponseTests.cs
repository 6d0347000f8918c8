/*
 * Checks that the body of a web answer, well formed or not, turns into a result without an
 * exception.
 */
using Assets.Lib.web;

namespace Tests.Lib.web;

public class ApiResponseTests
{
    /// <summary>
    /// Bodies that are no JSON object, such as an array, a page of HTML or nothing at all, count as
    /// failures without an error code. So does one whose status is given twice with different
    /// values.
    /// </summary>
    [Theory]
    [InlineData("""{"status":"success","data":5}""", true, "5", null, null)]
    [InlineData("""{"status":"fail","err":{"code":"full","sub":"x"}}""", false, null, "full", "x")]
    [InlineData("""{"status":"fail","err":null}""", false, null, null, null)]
    [InlineData("""{"status":"success","status":"fail"}""", false, null, null, null)]
    [InlineData("""["status"]""", false, null, null, null)]
    [InlineData("null", false, null, null, null)]
    [InlineData("<html>", false, null, null, null)]
    [InlineData("", false, null, null, null)]
    public void An_answer_is_read(string body, bool success, string? data, string? code, string? sub)
    {
        var response = new ApiResponse(body);
        Assert.Equal(success, response.success);
        // Data is compared as text, so the number 5 reads "5".
        Assert.Equal(data, response.data?.ToString());
        Assert.Equal(code, response.errCode);
        Assert.Equal(sub, response.errSub);
    }
}
